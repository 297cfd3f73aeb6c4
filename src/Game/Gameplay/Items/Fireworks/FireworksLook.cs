namespace Lumo.Game.Gameplay;

/// <summary>What boxes of fireworks look like, and their rockets.</summary>
public static class FireworksLook
{
    private static readonly Part Closed = new("Closed"), Open = new("Open"), Load = new("Load");
    private static readonly Color[] Lights = [Color.Hex("#FFD24A"), Color.Hex("#FF7FB0"), Color.Hex("#7CE0FF"), Color.White];

    /// <summary>How the rockets stand in their box, the first one in front.</summary>
    public static readonly Pose[] Rockets =
    [
        new(new(0, -0.1f), 0, 1, Color.White),
        new(new(-0.206f, -0.126f), 13.273f, 0.814f, new(0.784f, 0.784f, 0.784f)),
        new(new(0.206f, -0.126f), -13.273f, 0.814f, new(0.784f, 0.784f, 0.784f)),
    ];

    private static readonly Clip Opens = new("FireworksOpens", 0.44f)
    {
        { Closed, Moves.Active, (0, 0) },
        { Open, Moves.Active, (0, 1) },
        { Load, Moves.Y, (0, -0.3f), (0.14f, 0.12f, Ease.OutQuad), (0.28f, -0.03f), (0.4f, 0) },
        { AnimatedItem.Whole, new Squash((0, 0.8f), (0.1f, 1.12f), (0.22f, 0.95f), (0.33f, 1.02f), (0.44f, 1)) },
    };

    private static readonly Clip Fires = new("FireworksFires", 0.6f)
    {
        { Load, Moves.Active, (0.01f, 1), (0.02f, 0) },
        { AnimatedItem.Whole, new Squash((0, 1), (0.06f, 0.86f), (0.12f, 1), (0.18f, 0.86f), (0.24f, 1), (0.3f, 0.86f), (0.42f, 1.04f), (0.52f, 1)) },
    };

    private static readonly Template LosesLid = Debris.Effect("FireworksOpens",
        Debris.Light with { Colors = [Lights[0]] },
        Debris.Pieces with { Pictures = [Art.Effects.CubePiece1, Art.Effects.CubePiece3], Bursts = [new(0, 6, 7)], Size = (0.2f, 0.32f), Spread = 60, Colors = [Color.Hex("#FF5C6C"), Lights[0]] },
        Debris.Pieces with { Pictures = [Art.Effects.Streamer, Art.Effects.Streamer2], Bursts = [new(0, 4, 5)], Size = (0.26f, 0.4f), Spread = 60, Colors = Lights },
        Debris.Sparkles with { Colors = Lights });

    private static readonly Template GoesOff = Debris.Effect("FireworksGoesOff",
        Debris.Puff with { Bursts = [], Duration = 0.4f, Rate = 26, Spread = 50, Speed = (1, 3) },
        Debris.Sparks with { Bursts = [], Duration = 0.4f, Rate = 45, Spread = 40, Speed = (6, 11), Size = (0.25f, 0.5f), Colors = Lights });

    /// <summary>The empty box goes.</summary>
    public static readonly Template Vanishes = Debris.Effect("FireworksVanishes",
        Debris.Puff, Debris.Bits with { Pictures = [Art.Effects.CubePiece1, Art.Effects.CubePiece3], Size = (0.1f, 0.2f), Colors = [Color.Hex("#5B45C8"), Lights[0]] });

    /// <summary>A rocket hits.</summary>
    public static readonly Template Bursts = Debris.Effect("FireworksBursts",
        Debris.Light with { Size = 3.2f, Colors = [Lights[0]] },
        Debris.Wave with { Size = 2.8f, Colors = [Lights[1]] },
        Debris.Sparks with { Bursts = [new(0, 20, 24)], Speed = (7, 12), Colors = Lights },
        Debris.Sparkles with { Bursts = [new(0, 12, 14)], Speed = (2, 5.5f), Size = (0.2f, 0.44f), Colors = Lights });

    public static readonly Template Rocket = new("FireworksRocket", BuildRocket);

    public static readonly ItemResources Resources = new()
    {
        Template = new("Fireworks", Build),
        Hits = [new(AudioTag.None, GoesOff) { Clip = Fires }, new(AudioTag.FireworksTransform, LosesLid) { Clip = Opens, Lifts = true }],
        Pools = [(Rocket, 9)],
    };

    private static SceneObject Build()
    {
        var load = new SceneObject("Load", part: Load);
        for (var i = 0; i < Rockets.Length; i++)
        {
            var (at, angle, scale, color) = Rockets[i];
            load.Add(new SceneObject("Rocket", at: at, angle: angle, scale: scale) { new Sprite(Art.Items.FireworksRocket) { Order = 3 - i, Color = color } });
        }
        return new FireworksItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture =
            {
                new SceneObject("Closed", part: Closed) { new Sprite(Art.Items.Fireworks) },
                new SceneObject("Open", part: Open, active: false)
                {
                    new Sprite(Art.Items.FireworksBoxBack),
                    load,
                    new SceneObject("Front") { new Sprite(Art.Items.FireworksBox) { Order = 4 } },
                },
            },
        }.Build();
    }

    private static SceneObject BuildRocket()
    {
        const int order = ParticlePlayer.UsualOrder + 20;
        var picture = new Sprite(Art.Items.FireworksRocket) { Layer = Layers.Mechanics, Order = order + 2 };
        var trail = new Particles(BlastEffects.TrailStars with { Colors = Lights }) { Layer = Layers.Mechanics, Order = order + 1, PlaysOnWake = false };
        var ship = new SceneObject("Ship") { picture, new SceneObject("Tail", at: new(0, -0.4f)) { trail } };
        var shadow = new SceneObject("Shadow", active: false) { new Sprite(Art.Items.FireworksRocketShadow) { Layer = Layers.Mechanics, Order = order, Alpha = 0.35f } };
        return new SceneObject { new FireworksRocket(ship, picture, shadow, trail), ship, shadow };
    }

    [Showcase("Fireworks")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.FireworksItem, TiledEditorId.Crate, TiledEditorId.FireworksItem, TiledEditorId.Crate, TiledEditorId.FireworksItem);

    /// <param name="At">Place, seen from the middle of the box.</param>
    /// <param name="Angle">How it leans.</param>
    /// <param name="Scale">Its size.</param>
    /// <param name="Color">Those at the back are darker.</param>
    public readonly record struct Pose(Vector2 At, float Angle, float Scale, Color Color);
}
