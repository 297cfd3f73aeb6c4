namespace Lumo.Game.Gameplay;

/// <summary>What a can toss looks like: a stall with a stack of cans, which tumble down one by one while the others rattle.</summary>
public static class CanTossLook
{
    private const int Columns = 3;
    private const float CanSize = 0.88f;

    private static readonly Picture[] Labels = [Art.Items.Can1, Art.Items.Can2, Art.Items.Can3];
    private static readonly Part[] Cans = [.. Enumerable.Range(1, Columns * 3).Select(static number => new Part("Can" + number))];

    /// <summary>What knocks show, in turns. The stack starts with the first look, too.</summary>
    public static readonly Reaction[] Knocks =
    [
        Knock(Labels[0], AudioTag.ItemCan1, seed: 1),
        Knock(Labels[1], AudioTag.ItemCan2, seed: 2),
        Knock(Labels[2], AudioTag.ItemCan3, seed: 3),
    ];

    private static readonly Template Breaks = Debris.Effect("CanTossBreaks",
    [
        .. CrateLook.LargeBreak,
        Debris.Pieces with { Pictures = [Art.Effects.CubePiece1, Art.Effects.CubePiece3], Bursts = [new(0, 10, 12)], Speed = (3, 8), Size = (0.2f, 0.36f), Area = new(0.9f, 0.3f), Colors = [Color.White, Color.Hex("#FF5C7C")] },
    ]);

    public static readonly ItemResources Resources = new()
    {
        Template = new("CanToss", Build),
        Hits = [new(AudioTag.ItemCanClear, Breaks)],
        GoalPicture = Art.Items.Can1,
    };

    private static SceneObject Build()
    {
        var cans = Cans.Select(static (part, i) => new SceneObject(part.ToString(), at: PlaceOf(i), scale: CanSize, part: part) { new Sprite(Labels[i % Columns]) { Order = 2 + i } }).ToList();
        var stall = new CanTossItem(cans) { Picture = { new Sprite(Art.Items.CanToss) } };
        foreach (var can in cans) stall.Picture.Add(can);
        return stall.Build();
    }

    /// <summary>From the upper left; each row stands on the next.</summary>
    private static Vector2 PlaceOf(int can) => new((can % Columns - 1) * 0.48f, 0.48f - can / Columns * 0.45f);

    private static Reaction Knock(Picture can, AudioTag sound, ulong seed) => new(sound, Debris.Effect("CanFalls" + seed,
        Debris.Flash with { Size = 1.5f, Life = 0.14f, Colors = [Color.Hex("#FFF0B8")] },
        Debris.Sparks with { Bursts = [new(0, 6, 7)], Speed = (5, 9), Size = (0.2f, 0.4f) },
        Debris.Pieces with { Pictures = [can], Bursts = [new(0, 1, 1)], Life = 1.1f, Speed = (5.5f, 7), Size = 0.56f * CanSize, Area = default, Spread = 35, Spin = (-620, 620), Growth = EffectCurves.Shrink }))
    { Clip = Rattle(seed) };

    /// <summary>The whole stack trembles, the more the higher up.</summary>
    private static Clip Rattle(ulong seed)
    {
        var chance = new Randomness(seed);
        var clip = new Clip("CanTossAnimation" + seed, 0.5f)
        {
            { AnimatedItem.Whole, new Squash((0, 0.97f), (0.1f, 1.015f), (0.2f, 1)) { Foot = 0.95f } },
        };
        for (var i = 0; i < Cans.Length; i++)
        {
            var force = 3 - i / Columns;
            var angle = force * chance.Range(2.2f, 4) * (chance.Value < 0.5f ? -1 : 1);
            var hop = force * chance.Range(0.02f, 0.035f);
            var rest = PlaceOf(i).Y;
            clip.Add(Cans[i], Moves.Angle, (0, 0), (0.07f, angle), (0.19f, -0.7f * angle), (0.31f, 0.35f * angle), (0.42f, 0));
            clip.Add(Cans[i], Moves.Y, (0, rest), (0.09f, rest + hop, Ease.OutQuad), (0.19f, rest, Ease.InQuad), (0.26f, rest + hop / 3, Ease.OutQuad), (0.33f, rest, Ease.InQuad));
        }
        return clip;
    }
}
