namespace Lumo.Game.Gameplay;

/// <summary>What soda crates look like. A bottle that is hit shoots out on its own foam, and the others rattle and fizz.</summary>
public static class SodaLook
{
    /// <summary>Glass, neck and cap of each colour.</summary>
    private static readonly Picture[][] Bottles =
    [
        [Art.Items.SodaBottleYellow, Art.Items.SodaTopYellow, Art.Items.SodaCapYellow], [Art.Items.SodaBottleRed, Art.Items.SodaTopRed, Art.Items.SodaCapRed], [Art.Items.SodaBottleBlue, Art.Items.SodaTopBlue, Art.Items.SodaCapBlue],
        [Art.Items.SodaBottleGreen, Art.Items.SodaTopGreen, Art.Items.SodaCapGreen], [Art.Items.SodaBottlePurple, Art.Items.SodaTopPurple, Art.Items.SodaCapPurple],
    ];

    private static readonly BottlePlace[] Four =
    [
        new(MatchType.Blue, new(0.57f, -0.06f), 2), new(MatchType.Green, new(0.23f, -0.19f), 3), new(MatchType.Red, new(-0.55f, -0.06f), 1),
        new(MatchType.Yellow, new(-0.21f, -0.18f), 2),
    ];

    private static readonly BottlePlace[] Five =
    [
        new(MatchType.Blue, new(0.29f, -0.1f), 2), new(MatchType.Green, new(0.01f, -0.19f), 3), new(MatchType.Red, new(-0.58f, -0.01f), 1),
        new(MatchType.Yellow, new(-0.29f, -0.12f), 2), new(MatchType.Purple, new(0.6f, -0.01f), 1),
    ];

    private static readonly Part[] Parts = [.. Enumerable.Range(1, Five.Length).Select(static number => new Part("Bottle" + number))];

    private static readonly Reaction[] Pops = [.. Bottles.Select(static (bottle, color) => Pop((MatchType)color, bottle[0]))];

    /// <summary>Rises in a bottle that was shaken.</summary>
    public static readonly ParticleRecipe Fizz = new()
    {
        Pictures = [Art.Items.SodaBubble],
        Duration = 0.5f,
        Rate = 26,
        Life = (0.3f, 0.7f),
        Speed = (0.5f, 1.1f),
        Spread = 4,
        Size = (0.03f, 0.09f),
        Area = new(0.16f, 0.12f),
        Opacity = new(new(0, 0.9f), new(0.7f, 0.8f), new(1, 0)),
    };

    private static readonly Template Breaks = Debris.Effect("SodaCrateBreaks",
    [
        .. CrateLook.LargeBreak,
        Debris.Drops with { Bursts = [new(0, 22, 24)], Speed = (4, 9), Size = (0.12f, 0.26f), Area = new(0.6f), Colors = [Color.White, Color.Hex("#BFF3EC")] },
    ]);

    public static readonly ItemResources Resources = new()
    {
        Template = new("Soda", Build),
        Hits = [new(AudioTag.ItemSoda1, Breaks) { Variants = [Sounds.ItemSoda2] }],
        GoalPicture = Art.Shared.Soda,
    };

    /// <summary>Which bottles a crate holds, and where.</summary>
    public static BottlePlace[] PlacesIn(ItemDescription crate) =>
        crate.Color != MatchType.None ? Array.ConvertAll(Four, place => place with { Color = crate.Color })
        : crate.TiledEditorId == TiledEditorId.Soda4 ? Four : Five;

    public static Picture[] PicturesOf(MatchType color) => Bottles[(int)color];

    /// <summary>A bottle of a colour goes.</summary>
    public static Reaction PopOf(MatchType color) => Pops[(int)color];

    private static SceneObject Build()
    {
        var bottles = Array.ConvertAll(Parts, static part => new SodaBottle(part));
        var crate = new SodaItem(bottles) { Picture = { new Sprite(Art.Items.SodaBack), new SceneObject("Front") { new Sprite(Art.Items.SodaFront) { Order = 10 } } } };
        foreach (var bottle in bottles) crate.Picture.Add(bottle.Object);
        return crate.Build();
    }

    private static Reaction Pop(MatchType color, Picture bottle)
    {
        var paint = EffectColors.Of(color);
        var foam = Debris.Drops with { Radiates = false, Spread = 38, Speed = (3, 9), Size = (0.1f, 0.24f), Area = new(0.15f, 0.4f), Colors = [paint, paint, Color.White] };
        return new Reaction(AudioTag.ItemSoda1, Debris.Effect("SodaPops" + color,
            Debris.Light with { Size = 2.6f, Colors = [paint] },
            Debris.Puff with { Bursts = [new(0, 5, 6)], Size = (0.5f, 0.8f), Direction = 90, Spread = 60 },
            foam with { Bursts = [new(0, 16, 18)], Duration = 0.25f, Rate = 70 },
            Debris.Pieces with { Pictures = [bottle], Bursts = [new(0, 1, 1)], Life = 1, Speed = 8.5f, Spread = 14, Size = 1.4f, Angle = 0, Spin = (-420, 420), Area = default, Pull = new(0, -19) },
            Debris.Pieces with { Pictures = [Art.Items.SodaBubble], Bursts = [new(0, 8, 10)], Speed = (1.5f, 4), Size = (0.08f, 0.2f), Spread = 70, Pull = new(0, -3), Spin = 0, Angle = 0 }))
        { Clip = Shake(color) };
    }

    private static Clip Shake(MatchType color)
    {
        var chance = new Randomness((ulong)color + 1);
        var clip = new Clip("SodaItemShakeAnimation" + color, 0.5f)
        {
            { AnimatedItem.Whole, new Squash((0, 0.94f), (0.1f, 1.03f), (0.2f, 0.99f), (0.3f, 1)) { Foot = 0.92f } },
        };
        foreach (var part in Parts)
        {
            var angle = chance.Range(5, 9) * (chance.Value < 0.5f ? -1 : 1);
            clip.Add(part, Moves.Angle, (0, 0), (0.07f, angle), (0.18f, -0.7f * angle), (0.3f, 0.4f * angle), (0.41f, -0.15f * angle), (0.5f, 0));
        }
        return clip;
    }

    [Showcase("Soda")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.Soda4, TiledEditorId.Soda5, TiledEditorId.ColoredSodaRed, TiledEditorId.ColoredSodaPurple);

    /// <param name="Color">What is in the bottle.</param>
    /// <param name="At">Its place in the crate.</param>
    /// <param name="Order">Bottles with a higher one stand in front.</param>
    public readonly record struct BottlePlace(MatchType Color, Vector2 At, int Order);
}
