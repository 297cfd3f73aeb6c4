namespace Lumo.Game.Gameplay;

/// <summary>What two rockets look like together.</summary>
public static class DoubleRocketLook
{
    public static readonly ItemResources Resources = new()
    {
        Template = new Template("DoubleRocket", static () =>
        {
            var sprite = new Sprite(Art.Items.DoubleRocket);
            var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite } };
            return new SceneObject { new DoubleRocketItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite }, relative };
        }),
    };
}
