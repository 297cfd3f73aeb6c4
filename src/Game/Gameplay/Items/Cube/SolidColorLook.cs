namespace Lumo.Game.Gameplay;

/// <summary>What a cube looks like.</summary>
public static class SolidColorLook
{
    private static readonly Template Template = new("Cube", static () =>
    {
        var glow = new SceneObject("Glow", active: false) { new Sprite(Art.Items.SolidColorGlow) { Sorting = Sorting.Bubbles } };
        return new SolidColorItem { FallListener = new SquashAndStrechOnFall(), Glow = glow, RelativeContainer = { glow } }.Build();
    });

    public static readonly ItemResources Resources = new() { Template = Template, Pools = [(Template, 165)] };
}
