namespace Lumo.Game.Gameplay;

/// <summary>What a disco ball looks like.</summary>
public static class DiscoBallLook
{
    private static readonly Template Template = new("DiscoBall", static () =>
    {
        var sprite = new Sprite();
        var shadow = new Sprite(Art.Items.Shadow) { Enabled = false };
        var squash = new SquashAndStrechOnFall();
        var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite, squash }, new SceneObject("Shadow") { shadow } };
        return new SceneObject
        {
            new DiscoBallItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite, FallListener = squash },
            new CanCastShadowComponent { ShadowBehindReference = sprite, ShadowSpriteRenderer = shadow },
            relative,
        };
    });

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
