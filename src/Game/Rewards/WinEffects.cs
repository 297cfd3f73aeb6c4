using Lumo.Game.Gameplay;

namespace Lumo.Game.Rewards;

/// <summary>Bursts and confetti of the win dialog.</summary>
internal static class WinEffects
{
    private static readonly Color[] Festive =
        [Color.Hex("#FF5A6E"), Color.Hex("#FFC02E"), Color.Hex("#4CC85A"), Color.Hex("#3C9BFF"), Color.Hex("#A65BF0"), Color.Hex("#FF8AC8"), Color.Hex("#4FE0D0")];

    /// <summary>Little stars that a landing star throws off.</summary>
    private static readonly ParticleRecipe Splinters = new()
    {
        Pictures = [Art.Effects.Star],
        Bursts = [new(0, 14, 16)],
        Duration = 0.05f,
        Life = (0.5f, 0.95f),
        Speed = (3.5f, 8),
        Size = (0.24f, 0.5f),
        Angle = (0, 360),
        Spin = (-300, 300),
        Area = new(0.9f),
        Radiates = true,
        Pull = new(0, -5),
        Drag = 2.2f,
        Colors = [Color.Hex("#FFE27A"), Color.Hex("#FFB93A"), Color.Hex("#FFF6C8")],
        Growth = EffectCurves.Shrink,
        Opacity = Curve.Flat(1),
    };

    private static readonly ParticleRecipe Twinkles = Debris.Sparkles with { Bursts = [new(0, 3, 3), new(0.12f, 3, 4), new(0.3f, 2, 3)], Duration = 0.4f, Life = (0.35f, 0.6f), Size = (0.3f, 0.6f), Speed = 0, Area = new(1.1f) };

    /// <summary>Light that plays on a star as long as it is there.</summary>
    public static readonly ParticleRecipe Glints = new()
    {
        Pictures = [Art.Effects.Star4],
        Rate = 1.4f,
        Loops = true,
        Life = (0.6f, 1),
        Size = (0.35f, 0.75f),
        Spin = (-40, 40),
        Area = new(1.35f),
        Growth = EffectCurves.Twinkle,
        Opacity = Curve.Flat(1),
    };

    /// <summary>Thrown up from the corners below.</summary>
    private static readonly ParticleRecipe Shot = new()
    {
        Pictures = [Art.Effects.Confetti1, Art.Effects.Confetti2, Art.Effects.Confetti3, Art.Effects.Confetti4, Art.Effects.Streamer, Art.Effects.Star],
        Bursts = [new(0, 44, 50)],
        Duration = 0.1f,
        Life = (2.4f, 3.8f),
        Speed = (12, 34),
        Size = (0.17f, 0.42f),
        Angle = (0, 360),
        Spin = (-320, 320),
        Direction = 68,
        Spread = 16,
        Pull = new(0, -8),
        Drag = 1.7f,
        Colors = Festive,
    };

    /// <summary>Goes on falling, thinly, as long as the dialog is there.</summary>
    private static readonly ParticleRecipe Rain = Shot with
    {
        Bursts = [],
        Rate = 11,
        Duration = 1,
        Loops = true,
        Delay = 0.5f,
        Life = (6, 9),
        Speed = (0.6f, 1.6f),
        Size = (0.16f, 0.38f),
        Spin = (-140, 140),
        Area = new(5.5f, 0.2f),
        Direction = -90,
        Spread = 25,
        Pull = new(0, -0.25f),
        Drag = 0,
    };

    public static Particles StarBurst()
    {
        var light = Quiet(Debris.Light with { Size = 4.6f, Life = 0.3f });
        _ = new SceneObject("Burst")
        {
            light,
            new SceneObject { Quiet(Debris.Wave with { Size = 4.6f, Colors = [Color.Hex("#FFD9A0").WithAlpha(0.7f)] }) },
            new SceneObject { Quiet(Splinters) },
            new SceneObject { Quiet(Twinkles) },
        };
        return light;
    }

    /// <summary>Two shots and a rain, from the points of a dialog.</summary>
    public static Particles Confetti()
    {
        var rain = Quiet(Rain);
        _ = new SceneObject("Confetti", at: new(0, 7.4f))
        {
            rain,
            new SceneObject("Left", at: new(-4.4f, -13)) { Quiet(Shot) },
            new SceneObject("Right", at: new(4.4f, -13)) { Quiet(Shot with { Direction = 112 }) },
        };
        return rain;
    }

    private static Particles Quiet(ParticleRecipe recipe) => new(recipe) { PlaysOnWake = false };
}
