namespace Lumo.Game.Gameplay;

/// <summary>What rockets look like.</summary>
public static class RocketLook
{
    private static readonly Template Horizontal = new("HorizontalRocket", static () =>
        new HorizontalRocketItem { CurrentSpriteRenderer = { Picture = Art.Items.RocketHorizontal }, FallListener = new SquashAndStrechOnFall() }.Build());

    private static readonly Template Vertical = new("VerticalRocket", static () =>
        new VerticalRocketItem { CurrentSpriteRenderer = { Picture = Art.Items.RocketVertical }, FallListener = new SquashAndStrechOnFall() }.Build());

    public static readonly ItemResources Resources = new()
    {
        Template = Horizontal,
        Animators = [Vertical],
        Pools = [(Horizontal, 10), (Vertical, 10)],
    };
}
