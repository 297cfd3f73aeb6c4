namespace Lumo.Game.Core.Dialogs;

/// <summary>A button that pops up beside whatever was tapped in a list, and offers to do something with it.</summary>
public sealed class PopupButton
{
    private readonly KickButton _button;
    private Action? _act;

    /// <param name="term">Id of what it offers.</param>
    /// <param name="isHarsh">It takes something away, and is red.</param>
    /// <param name="distance">From its middle to what it points at.</param>
    public PopupButton(string term, bool isHarsh, float distance = 0.92f)
    {
        var ink = (isHarsh ? ButtonLook.Red : ButtonLook.Mint).Ink;
        var above = Face(isHarsh ? Art.Ui.PopupRedDown : Art.Ui.PopupMintDown, distance);
        var below = Face(isHarsh ? Art.Ui.PopupRedUp : Art.Ui.PopupMintUp, -distance);
        _button = new KickButton(above, below);
        Object = new SceneObject(term, z: -0.02f) { new SortingGroup { Order = 1 }, _button, above, below };

        SceneObject Face(Picture picture, float y) => new(KickButton.Name, at: new(0, y), tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            new EventBasedButton(OnClick),
            new Collider(1.9f, 0.9f),
            new SceneObject("Face", scale: Kit.PictureScale) { new Sprite(picture) },
            Kit.Label(term, new(0, 0.03f), ink, 4, 1.4f),
        };
    }

    /// <summary>To be placed among the rows.</summary>
    public SceneObject Object { get; }

    /// <param name="place">What it points at, seen from the rows' origin.</param>
    /// <param name="isLow">There is more room above it.</param>
    /// <param name="act">What the button does.</param>
    public void Show(Vector3 place, bool isLow, Action act)
    {
        _act = act;
        Object.LocalPosition = place with { Z = Object.LocalPosition.Z };
        _button.Show(isLow);
        Object.KillTweens();
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
    }

    private void OnClick()
    {
        _button.Hide();
        _act?.Invoke();
    }
}
