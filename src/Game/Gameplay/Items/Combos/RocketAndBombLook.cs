namespace Lumo.Game.Gameplay;

/// <summary>What a bomb with rockets looks like.</summary>
public static class RocketAndBombLook
{
    public static readonly ItemResources Resources = new()
    {
        Template = new Template("RocketAndBomb", static () =>
        {
            var sprite = new Sprite(Art.Items.RocketAndBomb);
            var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite } };
            return new SceneObject { new RocketAndBombItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite }, relative };
        }),
    };
}
