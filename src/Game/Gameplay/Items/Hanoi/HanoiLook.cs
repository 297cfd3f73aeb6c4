namespace Lumo.Game.Gameplay;

/// <summary>What the stacked rings look like, and how they fly off.</summary>
public static class HanoiLook
{
    private const int Ways = 3;

    // from the lowest, which is the largest
    private static readonly Part[] Rings = [new("Ring1"), new("Ring2"), new("Ring3"), new("Ring4")];
    private static readonly float[] Heights = [-0.26f, -0.095f, 0.07f, 0.235f];
    private static readonly Color[] Colors = [Color.Hex("#A58BF2"), Color.Hex("#2CC4B8"), Color.Hex("#FF7FB0"), Color.Hex("#FFC93C")];

    /// <summary>Each ring can fly off in several ways.</summary>
    private static readonly Clip[] Throws = [.. Rings.SelectMany(static (_, ring) => Enumerable.Range(0, Ways).Select(way => Throw(ring, way)))];

    public static readonly ItemResources Resources = new()
    {
        Template = new("Hanoi", static () => new HanoiItem
        {
            Picture =
            {
                new Sprite(Art.Items.HanoiBase),
                Ring(0, Art.Items.HanoiRing1),
                Ring(1, Art.Items.HanoiRing2),
                Ring(2, Art.Items.HanoiRing3),
                Ring(3, Art.Items.HanoiRing4),
            },
        }.Build()),
        Hits =
        [
            new(AudioTag.ItemHanoiExplode, Debris.Effect("HanoiBreaks",
                Debris.Light with { Colors = [Colors[0]] },
                Debris.Puff,
                CrateLook.Splinters with { Bursts = [new(0, 8, 9)], Colors = [Color.Hex("#C98A55")] },
                Debris.Pieces with { Pictures = [Art.Effects.Chip1, Art.Effects.Chip4], Bursts = [new(0, 8, 9)], Size = (0.16f, 0.28f), Colors = Colors },
                Debris.Sparkles)),
            LosesRing(1),
            LosesRing(2),
            LosesRing(3),
        ],
        GoalPicture = Art.Items.Hanoi,
    };

    /// <summary>How the uppermost ring leaves the others.</summary>
    /// <param name="left">Rings that stay.</param>
    /// <param name="way">Any number.</param>
    public static Clip ThrowOf(int left, int way) => Throws[left * Ways + way % Ways];

    private static SceneObject Ring(int number, Picture picture) =>
        new(Rings[number].ToString(), at: new(0, Heights[number]), part: Rings[number]) { new Sprite(picture) { Order = number + 1 } };

    private static Reaction LosesRing(int ring) => new(AudioTag.ItemHanoiTransform, Debris.Effect("HanoiLosesRing" + ring,
        Debris.Light with { Colors = [Colors[ring]], Size = 1.6f },
        Debris.Sparkles with { Bursts = [new(0, 7, 8)], Colors = [Color.White, Colors[ring]] }))
    { Lifts = true };

    private static Clip Throw(int ring, int way)
    {
        var (part, rest) = (Rings[ring], Heights[ring]);
        var (side, turn) = way switch { 0 => (-1.15f, 200), 1 => (1.15f, -200), _ => (0.35f, 360) };
        return new Clip($"HanoiTransform{ring + 1}-{ring}" + (way == 0 ? "" : $"vers{way + 1}"), 0.6f)
        {
            { part, Moves.X, (0, 0), (0.6f, side, Ease.Linear) },
            { part, Moves.Y, (0, rest), (0.22f, rest + 0.85f, Ease.OutQuad), (0.6f, rest - 0.9f, Ease.InQuad) },
            { part, Moves.Angle, (0, 0), (0.6f, turn, Ease.Linear) },
            { part, Moves.Scale, (0, 1), (0.22f, 1.15f), (0.42f, 1), (0.6f, 0.3f) },
            { part, Moves.Active, (0, 1), (0.6f, 0, Ease.InExpo) },
            { AnimatedItem.Whole, new Squash((0, 0.84f), (0.1f, 1.07f), (0.2f, 0.97f), (0.3f, 1)) },
        };
    }
}
