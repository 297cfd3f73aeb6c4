namespace Lumo.Game.Core.Dialogs;

/// <summary>A button that pops up beside whatever was tapped in a list, and offers to do something with it. A touch anywhere else hides it.</summary>
public sealed class KickButton : Component, IUpdated
{
    private readonly SceneObject _up, _down;
    private Action? _act;

    /// <param name="term">Id of what it offers.</param>
    /// <param name="isHarsh">It takes something away, and is red.</param>
    /// <param name="distance">From its middle to what it points at.</param>
    public KickButton(string term, bool isHarsh, float distance = 0.92f)
    {
        var ink = (isHarsh ? ButtonLook.Red : ButtonLook.Mint).Ink;
        _up = Face(isHarsh ? Art.Ui.PopupRedDown : Art.Ui.PopupMintDown, distance);
        _down = Face(isHarsh ? Art.Ui.PopupRedUp : Art.Ui.PopupMintUp, -distance);
        _ = new SceneObject(term, z: -0.02f) { new SortingGroup { Order = 1 }, this, _up, _down };

        SceneObject Face(Picture picture, float y) => new("KickButton", at: new(0, y), tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            new EventBasedButton(OnClick),
            new Collider(1.9f, 0.9f),
            new SceneObject("Face", scale: Kit.PictureScale) { new Sprite(picture) },
            Kit.Label(term, new(0, 0.03f), ink, 4, 1.4f),
        };
    }

    public bool IsActive => Object.Active;

    /// <param name="place">What it points at, seen from the rows' origin.</param>
    /// <param name="isUp">It stands above that, where there is more room.</param>
    public void Show(Vector3 place, bool isUp, Action act)
    {
        _act = act;
        Object.LocalPosition = place with { Z = Object.LocalPosition.Z };
        Object.Active = true;
        _up.Active = isUp;
        _down.Active = !isUp;
        Object.KillTweens();
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
    }

    public void Hide() => Object.Active = false;

    public void Update()
    {
        if (World.Current.Input.Touch is not { Phase: TouchPhase.Began } touch || Camera.Main is not { } camera) return;
        if (Collider.At(camera.ToWorld(touch.Position))?.Object.Parent != Object) Hide();
    }

    protected override void OnWake() => Hide();

    private void OnClick()
    {
        Hide();
        _act?.Invoke();
    }
}
