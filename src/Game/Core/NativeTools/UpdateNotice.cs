namespace Lumo.Game.Core;

/// <summary>Says that a newer version is needed. It lies over everything and follows the touch itself, because all other buttons are locked.</summary>
internal sealed class UpdateNotice : Component, IUpdated
{
    private BaseButton? _pressed;

    /// <param name="storeAddress">Where the newer version is; empty says in words how to get it.</param>
    /// <param name="order">Its place on the loading screen's layer.</param>
    public static SceneObject Build(string storeAddress, int order)
    {
        var notice = new SceneObject("UpdateNotice", z: -5)
        {
            new SortingGroup { Layer = Layers.LoadingScreen, Order = order },
            new UpdateNotice(),
            Kit.Panel(new(Kit.PanelWidth, 5.4f)),
            Kit.Ribbon(Term.Update, new(0, 2.46f), 5.3f),
            Kit.Paragraph(storeAddress.Length > 0 ? Term.ForceUpdateMessage : Term.ForceUpdateWithoutStore, new(0, storeAddress.Length > 0 ? 0.65f : 0), Inks.Dark, 4, new(5.6f, 1.7f)),
        };
        if (storeAddress.Length > 0)
            notice.Add(PushButton.Build(Term.Update, ButtonLook.Mint, new(0, -1.4f), 3.6f, () => HalyardNativeTools.Instance.OpenAddress(storeAddress)));
        return notice;
    }

    public void Update()
    {
        Fit();
        if (World.Current.Input.Touch is not { } touch || Camera.Main is not { } camera) return;
        var hit = Collider.At(camera.ToWorld(touch.Position)) is { } collider ? collider.Get<PushButton>() : null;
        if (touch.Phase == TouchPhase.Began)
        {
            _pressed = hit;
            if (_pressed != null) _pressed.ButtonDown();
        }
        else if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled && _pressed != null)
        {
            _pressed.ButtonUp(touch.Phase == TouchPhase.Ended && _pressed == hit);
            _pressed = null;
        }
    }

    protected override void OnWake() => Fit();

    private void Fit() => Object.LocalScale = new Vector3(Kit.ScaleFor(11, 8));
}
