namespace Lumo.Game.Gameplay;

/// <summary>What vases look like, and the pouch that is left of them.</summary>
public static class VaseLook
{
    private static readonly Part Vase = new("Vase"), Pouch = new("Pouch"), Tie = new("Tie");
    private static readonly Color Leather = Color.Hex("#A5683F"), Gold = Color.Hex("#FFD25A");

    private static readonly Clip Transform = new("VaseItemTransformAnimation", 0.46f)
    {
        { Vase, Moves.Active, (0, 0) },
        { Pouch, Moves.Active, (0, 1) },
        { Pouch, new Squash((0, 0.72f), (0.13f, 1.16f), (0.24f, 0.9f), (0.35f, 1.04f), (0.46f, 1)) },
        { Tie, Moves.Angle, (0, -20), (0.15f, 16), (0.3f, -9), (0.46f, 0) },
    };

    private static readonly Template Breaks = Debris.PaintedEffect("VaseBreaks",
        [
            Debris.Light,
            Debris.Puff with { Bursts = [new(0, 3, 4)] },
            Debris.Pieces with { Pictures = [Art.Effects.Shard2, Art.Effects.Shard3, Art.Effects.Shard4], Bursts = [new(0, 11, 12)], Size = (0.24f, 0.42f) },
            Debris.Bits,
        ],
        Debris.Sparkles);

    private static readonly Template Opens = Debris.Effect("VasePouchOpens",
        Debris.Light with { Colors = [Gold], Size = 2.6f },
        Debris.Puff with { Colors = [Leather] },
        Debris.Pieces with { Pictures = [Art.Effects.CubePiece3, Art.Effects.Chip4], Size = (0.14f, 0.26f), Colors = [Leather] },
        Debris.Pieces with { Pictures = [Art.Effects.Star], Bursts = [new(0, 7, 8)], Size = (0.18f, 0.32f), Spread = 70, Colors = [Gold] },
        Debris.Sparkles with { Colors = [Color.White, Gold] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Vase", static () => new VaseItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture =
            {
                new SceneObject("Vase", part: Vase) { new Sprite() },
                new SceneObject("Pouch", part: Pouch, active: false)
                {
                    new Sprite(Art.Items.VasePouch),
                    new SceneObject("Tie", part: Tie) { new Sprite(Art.Items.VasePouchTie) { Order = 1 } },
                },
            },
        }.Build()),
        Sprites = [Art.Items.VaseYellow, Art.Items.VaseRed, Art.Items.VaseBlue, Art.Items.VaseGreen, Art.Items.VasePurple, Art.Items.VaseOrange],
        Hits = [new(AudioTag.VaseExplode, Opens), new(AudioTag.VaseTransform, Breaks) { Clip = Transform, Lifts = true }],
        GoalPicture = Art.Shared.VaseGoal,
    };
}
