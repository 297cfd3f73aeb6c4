using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>One goal of the won level, with its check mark.</summary>
public sealed class WinGoal : Component
{
    private readonly Sprite _icon = new();
    private readonly SceneObject _check = new("Check", at: new(0.42f, -0.34f), scale: 0) { new Sprite(Art.Ui.BadgeCheck) };

    public WinGoal() => _ = new SceneObject("Goal") { this, new SceneObject("Icon") { _icon }, _check };

    /// <param name="type">What was collected.</param>
    /// <param name="number">Of the goal, from 0.</param>
    /// <param name="count">Of all goals.</param>
    public void Show(ItemType type, int number, int count)
    {
        _icon.Picture = BoardPictures.Goal(type);
        _icon.Object.LocalScale = new Vector3(1 / _icon.Picture.Size.Y);
        var (at, size) = PlaceOf(number, count);
        Object.LocalPosition = new(at, 0);
        Object.LocalScale = new Vector3(size);
        _check.ScaleTo(Kit.PictureScale * 0.8f, 0.3f).Ease(Ease.OutBack, 2.5f).After(0.35f + 0.13f * number);
    }

    /// <summary>One or two stand large beside each other, more of them in two rows.</summary>
    private static (Vector2 At, float Size) PlaceOf(int number, int count) => (number, count) switch
    {
        (_, 1) => (Vector2.Zero, 1.3f),
        (_, 2) => (new(number * 1.4f - 0.7f, 0), 1.14f),
        (2, 3) => (new(0, -0.42f), 0.76f),
        _ => (new(number % 2 * 1.36f - 0.68f, number < 2 ? 0.42f : -0.42f), 0.76f),
    };
}
