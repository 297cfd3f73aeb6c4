/*
 * Builds the light bulb's picture and the effects of its two hits. The dark and the lit state are
 * both in the picture from the start, and LightsUp swaps them, so no list of sprites is needed.
 * LayeredItem picks from Hits by the layers left after a hit: the first hit leaves one and plays
 * Sparks with LightsUp, the second plays Breaks.
 */
namespace Lumo.Game.Gameplay;

/// <summary>What a light bulb looks like, how it lights up and how it breaks.</summary>
public static class LightBulbLook
{
    private static readonly Part Dark = new("Dark"), Lit = new("Lit"), Glass = new("Glass");
    private static readonly Color Gold = Color.Hex("#FFD25A"), Pane = Color.Hex("#FFF1C4");

    /// <summary>
    /// Glass lies inside Lit, so its tracks can be seen only because Lit is switched on at time 0.
    /// Its alpha dips to 0.35 at 0.13 s and to 0.6 at 0.23 s before it stays at 1, which makes the
    /// light flicker twice.
    /// </summary>
    private static readonly Clip LightsUp = new("LightsUp", 0.5f)
    {
        { Dark, Moves.Active, (0, 0) },
        { Lit, Moves.Active, (0, 1) },
        { Glass, Moves.Scale, (0, 0.85f), (0.1f, 1.16f), (0.24f, 0.97f), (0.4f, 1) },
        { Glass, Moves.Alpha, (0, 1), (0.08f, 1), (0.13f, 0.35f), (0.18f, 1), (0.23f, 0.6f), (0.3f, 1) },
        { AnimatedItem.Whole, new Squash((0, 0.84f), (0.1f, 1.1f), (0.2f, 0.96f), (0.32f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.06f, -6), (0.16f, 5), (0.28f, -2), (0.4f, 0) },
    };

    private static readonly Template Sparks = Debris.Effect("LightBulbLightsUp",
        Debris.Light with { Colors = [Gold], Size = 3, Life = 0.35f },
        Debris.Sparkles with { Bursts = [new(0, 8, 9)], Speed = (2, 4.5f), Colors = [Color.White, Gold] });

    private static readonly Template Breaks = Debris.Effect("LightBulbBreaks",
        Debris.Light with { Colors = [Gold], Size = 3 },
        Debris.Pieces with
        {
            Pictures = [Art.Effects.Shard1, Art.Effects.Shard2, Art.Effects.Shard3, Art.Effects.Shard4],
            Bursts = [new(0, 11, 13)],
            Size = (0.2f, 0.36f),
            Colors = [Pane, Pane, Gold],
        },
        Debris.Sparkles with { Bursts = [new(0, 8, 9)], Colors = [Color.White, Gold] });

    /// <summary>
    /// Static fields are set in the order of the text, and Hits reads Breaks, Sparks and LightsUp
    /// right away. Placed above them, it would get null.
    /// </summary>
    public static readonly ItemResources Resources = new()
    {
        Template = new("LightBulb", static () => new LightBulbItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture =
            {
                new SceneObject("Dark", part: Dark) { new Sprite(Art.Items.LightBulb) },
                new SceneObject("Lit", part: Lit, active: false)
                {
                    new Sprite(Art.Items.LightBulbOnBase),
                    new SceneObject("Glass", part: Glass) { new Sprite(Art.Items.LightBulbOn) { Order = 1 } },
                },
            },
        }.Build()),
        Hits = [new(AudioTag.ItemLightbulb2, Breaks), new(AudioTag.ItemLightbulb1, Sparks) { Clip = LightsUp }],
        GoalPicture = Art.Shared.LightBulb,
    };
}
