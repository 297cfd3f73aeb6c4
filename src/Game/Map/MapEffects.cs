using Lumo.Game.Gameplay;

namespace Lumo.Game.Map;

/// <summary>What glitters on the map.</summary>
internal static class MapEffects
{
    private const int Order = 100, OrderBehind = -100;

    private static readonly Color Warm = Color.Hex("#FFE9A8");

    /// <summary>Lights that drift over a place, as long as the player looks at it.</summary>
    public static readonly ParticleRecipe DriftingLights = new()
    {
        Pictures = [Art.Effects.Glow],
        Loops = true,
        Rate = 1.6f,
        Life = (6, 10),
        Speed = (0.1f, 0.4f),
        Size = (0.14f, 0.42f),
        Area = new(4.5f, 6),
        Direction = 80,
        Spread = 50,
        Growth = Curve.Flat(1),
        Opacity = new(new(0, 0), new(0.2f, 0.9f), new(0.45f, 0.45f), new(0.7f, 0.9f), new(1, 0)),
        Colors = [Warm, Color.Hex("#FFF8E0"), Color.Hex("#FFD3A0")],
        Glows = true,
    };

    /// <summary>Coins have reached their counter.</summary>
    public static readonly Template CoinCollectParticle = Debris.Effect("CoinCollect", Debris.Sparkles with { Colors = [Color.White, Warm] });

    /// <summary>The light behind the level button when a new level opens. Before it, nobody could read the new number.</summary>
    public static readonly Template LevelUnlockedLight = Debris.Effect("LevelUnlockedLight",
        Debris.Light with { Pictures = [Art.Effects.GlowWide], Size = 7, Life = 0.5f, Colors = [Warm.WithAlpha(0.7f)] });

    /// <summary>A new level is open.</summary>
    public static readonly Template LevelUnlockedParticle = Debris.Effect("LevelUnlocked",
        Debris.Light with { Pictures = [Art.Effects.GlowWide], Size = 3.5f, Colors = [Warm.WithAlpha(0.4f)] },
        Debris.Sparkles with
        {
            Pictures = [Art.Effects.Star4Glow, Art.Effects.Star4],
            Bursts = [new(0, 26, 30)],
            Life = (0.5f, 1),
            Speed = (2, 6),
            Size = (0.25f, 0.6f),
            Area = new(2, 0.5f),
            Pull = new(0, -3),
            Colors = [Color.White, Warm, Color.Hex("#9FF5C4")],
        });

    /// <summary>One more crown has come to the level button.</summary>
    public static readonly Template CrownParticle = Debris.Effect("Crown", Crown(10, 3.5f));

    /// <summary>The first one, which is the greatest joy.</summary>
    public static readonly Template FirstCrownParticle = Debris.Effect("FirstCrown", Crown(20, 5));

    /// <summary>A chest can be opened.</summary>
    public static readonly Template ChestReadyParticle = Debris.Effect("ChestReady",
        Debris.Light with { Pictures = [Art.Effects.GlowWide], Size = 3, Life = 0.4f, Colors = [Warm] },
        Debris.Sparkles with { Bursts = [new(0, 14, 16)], Life = (0.4f, 0.8f), Speed = (1.5f, 4.5f), Colors = [Color.White, Warm] });

    private static ParticleRecipe[] Crown(int stars, float speed) =>
    [
        Debris.Light with { Pictures = [Art.Effects.GlowWide], Size = 0.5f * speed, Life = 0.25f, Colors = [Warm.WithAlpha(0.8f)] },
        Debris.Wave with { Size = 0.5f * speed, Colors = [Warm] },
        Debris.Sparkles with
        {
            Pictures = [Art.Effects.Star, Art.Effects.Star4],
            Bursts = [new(0, stars, stars + 3)],
            Life = (0.4f, 0.8f),
            Speed = (1.5f, speed),
            Size = (0.18f, 0.42f),
            Radiates = true,
            Pull = new(0, -4),
            Colors = [Color.White, Debris.Gold],
        },
    ];

    public static void Play(Template effect, Vector3 at) => ParticlePool.PlayParticle(effect, at)?.Sort(new Sorting(Layers.UI, Order));

    /// <summary>Plays it behind buttons and icons.</summary>
    public static void PlayBehind(Template effect, Vector3 at) => ParticlePool.PlayParticle(effect, at)?.Sort(new Sorting(Layers.UI, OrderBehind));
}
