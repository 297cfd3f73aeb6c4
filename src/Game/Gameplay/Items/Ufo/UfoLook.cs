/*
 * Builds the ufo and holds its clips, effects and resources. Build puts a Part on each object that
 * moves, and the clips find the objects by those same parts, so the two must agree. UfoItem plays
 * Idle and Swap itself, and takes sound and effect of its leaving from the first entry of Hits.
 */
namespace Lumo.Game.Gameplay;

/// <summary>What a ufo looks like. It hovers, and a light runs round it.</summary>
public static class UfoLook
{
    private const float RoundSeconds = 1.8f;

    private static readonly Part Ship = new("Ship"), Dome = new("Dome"), Beam = new("Beam");
    /// <summary>
    /// Goes with Lamps index by index: Build places light i at lamp i, so both need the same
    /// length. The order from left to right is also the order in which they light up.
    /// </summary>
    private static readonly Part[] Lights = [new("Light1"), new("Light2"), new("Light3"), new("Light4"), new("Light5")];
    private static readonly Vector2[] Lamps = [new(-0.36f, -0.085f), new(-0.19f, -0.155f), new(0, -0.18f), new(0.19f, -0.155f), new(0.36f, -0.085f)];
    private static readonly Color Mint = Color.Hex("#9FF5E4");

    /// <summary>
    /// Hover reads the parts and lights as soon as this field is filled, so it has to stay below
    /// them; above, Lights would still be null and the class would fail to load.
    /// </summary>
    public static readonly Clip Idle = Hover();

    /// <summary>It shoots up while something else comes down.</summary>
    public static readonly Reaction Swap = new(AudioTag.ItemUfoSwap, Debris.Effect("UfoClimbs",
        Debris.Wave with { Size = 1.6f, Life = 0.3f, Delay = 0.12f, Colors = [Mint] }, Debris.Sparkles with { Delay = 0.12f, Colors = [Color.White, Mint] }))
    {
        // The ship squats until 0.13 s and is stretched most at 0.26 s, which fits the pictures in
        // UfoItem: they start to move after 0.15 s.
        Lifts = true,
        Clip = new("UfoItemSwapAnimation", 0.6f)
        {
            { Ship, Moves.ScaleY, (0, 1), (0.13f, 0.8f, Ease.OutQuad), (0.26f, 1.2f, Ease.OutQuad), (0.4f, 0.92f), (0.5f, 1.03f), (0.6f, 1) },
            { Ship, Moves.ScaleX, (0, 1), (0.13f, 1.14f, Ease.OutQuad), (0.26f, 0.88f, Ease.OutQuad), (0.4f, 1.05f), (0.5f, 0.99f), (0.6f, 1) },
            { Ship, Moves.Y, (0, 0), (0.13f, -0.07f, Ease.OutQuad), (0.3f, 0.06f), (0.6f, 0) },
            { Beam, Moves.ScaleY, (0.13f, 1), (0.24f, 1.7f, Ease.OutQuad), (0.45f, 1) },
            { Dome, Moves.Y, (0, 0), (0.16f, -0.04f), (0.34f, 0.07f, Ease.OutQuad), (0.46f, -0.02f), (0.56f, 0) },
        },
    };

    private static readonly Template Leaves = Debris.Effect("UfoLeaves",
        Debris.Light with { Size = 2.4f, Life = 0.3f, Colors = [Mint] },
        Debris.Wave with { Size = 2, Colors = [Mint], Opacity = new(new(0, 0.5f), new(1, 0)) },
        Debris.Sparkles with { Bursts = [new(0, 8, 9)], Colors = [Color.White, Mint, Debris.Gold] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Ufo", Build),
        Hits = [new(AudioTag.ItemUfoLand, Leaves)],
        GoalPicture = Art.Items.UfoGoal,
        Flight = new UfoCollectStrategy(),
    };

    private static SceneObject Build()
    {
        var ship = new SceneObject("Ship", part: Ship)
        {
            new SceneObject("Beam", part: Beam) { new Sprite(Art.Items.UfoBeam) },
            new SceneObject("Dome", part: Dome) { new Sprite(Art.Items.UfoDome) { Order = 1 } },
            new SceneObject("Saucer") { new Sprite(Art.Items.UfoSaucer) { Order = 2 } },
        };
        // Lights start at alpha 0 and stay dark until the idle clip fades them in.
        for (var i = 0; i < Lamps.Length; i++)
            ship.Add(new SceneObject(Lights[i].ToString(), at: Lamps[i], part: Lights[i]) { new Sprite(Art.Items.UfoLight) { Order = 3, Alpha = 0 } });
        return new UfoItem { FallListener = new BounceOnFall(), Picture = { ship } }.Build();
    }

    private static Clip Hover()
    {
        // Each track ends on the value it began with, or the loop would jump.
        var clip = new Clip("UfoItemIdleAnimation", RoundSeconds, loops: true)
        {
            { Ship, Moves.Y, (0, 0), (0.45f, 0.03f), (1.35f, -0.03f), (RoundSeconds, 0) },
            { Ship, Moves.Angle, (0, 0), (0.9f, 2.5f), (RoundSeconds, 0) },
            { Beam, Moves.Alpha, (0, 0.9f), (0.9f, 0.6f), (RoundSeconds, 0.9f) },
        };
        for (var i = 0; i < Lights.Length; i++)
        {
            // Light i peaks at 0.2 + 0.3 * i and is dark 0.3 s later, just when the next one
            // peaks. The first runs from 0 to 0.5 s, the fifth from 1.2 to 1.7 s, inside the round
            // of 1.8 s. A sixth would last until 2 s, so it would need a longer round.
            var lit = 0.2f + i * 0.3f;
            clip.Add(Lights[i], Moves.Alpha, (lit - 0.2f, 0), (lit, 1), (lit + 0.3f, 0));
        }
        return clip;
    }

    [Showcase("Ufo")]
    private static void Show(IItemStage stage) => stage.ShowFalls(TiledEditorId.UfoItem, TiledEditorId.UfoItem, TiledEditorId.UfoItem);
}
