namespace Lumo.Game.Gameplay;

/// <summary>What two disco balls look like together.</summary>
public static class DoubleDiscoBallLook
{
    public static readonly ItemResources Resources = new()
    {
        Template = new Template("DoubleDiscoBall", static () =>
        {
            var sprite = new Sprite(Art.Items.DoubleDiscoBall);
            var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite } };
            return new SceneObject { new DoubleDiscoBallItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite }, relative };
        }),
    };
}
