namespace Lumo.Game.Gameplay;

/// <summary>What a disco ball looks like.</summary>
public static class DiscoBallLook
{
    private static readonly Template Template = new("DiscoBall", static () => new DiscoBallItem { FallListener = new SquashAndStrechOnFall() }.Build());

    public static readonly ItemResources Resources = new() { Template = Template, Pools = [(Template, 2)] };

    public static Picture PictureOf(MatchType color) => color switch
    {
        MatchType.Yellow => Art.Items.DiscoBallYellow,
        MatchType.Red => Art.Items.DiscoBallRed,
        MatchType.Blue => Art.Items.DiscoBallBlue,
        MatchType.Green => Art.Items.DiscoBallGreen,
        MatchType.Purple => Art.Items.DiscoBallPurple,
        MatchType.Orange => Art.Items.DiscoBallOrange,
        _ => Art.Items.DiscoBall,
    };
}
