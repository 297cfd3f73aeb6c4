namespace Lumo.Game.Gameplay;

/// <summary>What two bombs look like together.</summary>
public static class DoubleBombLook
{
    public static readonly ItemResources Resources = new()
    {
        Template = new Template("DoubleBomb", static () =>
        {
            var sprite = new Sprite(Art.Items.DoubleBomb);
            var relative = new SceneObject("Relative") { sprite };
            return new SceneObject { new DoubleBombItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite }, relative };
        }),
    };
}
