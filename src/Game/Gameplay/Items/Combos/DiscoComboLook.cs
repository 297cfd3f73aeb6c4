using Lumo.Game.Core;

namespace Lumo.Game.Gameplay;

/// <summary>What a disco ball with rockets or bombs looks like.</summary>
public static class DiscoComboLook
{
    public static readonly ItemResources WithRocket = new()
    {
        Template = new Template("DiscoBallAndRocket", static () =>
        {
            var (relative, ball) = Build(Art.Items.DiscoRocketBack, ComboItem.Order - 1);
            return new SceneObject { new DiscoBallAndRocketItem { RelativeContainer = relative, CurrentSpriteRenderer = ball }, relative };
        }),
    };

    public static readonly ItemResources WithBomb = new()
    {
        Template = new Template("DiscoBallAndBomb", static () =>
        {
            var (relative, ball) = Build(Art.Items.DiscoBombFront, ComboItem.Order + 1);
            return new SceneObject { new DiscoBallAndBombItem { RelativeContainer = relative, CurrentSpriteRenderer = ball }, relative };
        }),
    };

    /// <summary>The ball, and what the other item has left on it.</summary>
    private static (SceneObject Relative, Sprite Ball) Build(Picture addition, int order)
    {
        var ball = new Sprite();
        var picture = new SceneObject("Picture") { ball, new Sprite(addition) { Layer = Layers.Mechanics, Order = order } };
        return (new SceneObject("Relative") { picture }, ball);
    }
}
