namespace Lumo.Game.Gameplay;

/// <summary>What a disco ball with rockets or bombs looks like.</summary>
public static class DiscoComboLook
{
    public static readonly ItemResources WithRocket = new()
    {
        Template = new Template("DiscoBallAndRocket", static () =>
        {
            var sprite = new Sprite(Art.Items.DiscoBall);
            var relative = new SceneObject("Relative") { sprite };
            return new SceneObject { new DiscoBallAndRocketItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite }, relative };
        }),
    };

    public static readonly ItemResources WithBomb = new()
    {
        Template = new Template("DiscoBallAndBomb", static () =>
        {
            var sprite = new Sprite(Art.Items.DiscoBall);
            var relative = new SceneObject("Relative") { sprite };
            return new SceneObject { new DiscoBallAndBombItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite }, relative };
        }),
    };
}
