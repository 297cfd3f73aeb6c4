namespace Lumo.Engine;

/// <summary>How a movement is spread over its time. "In" starts gently, "Out" ends gently.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

/// <summary>The curves behind <see cref="Ease"/>.</summary>
public static class Eases
{
    public const Ease Default = Ease.OutQuad;

    /// <summary>How far the Back eases swing beyond the end, and how high the others go: what they have when nothing is said.</summary>
    public static float UsualStrength(Ease ease) => FamilyOf(ease) == Ease.InBack ? 1.70158f : 1;

    /// <param name="ease">The curve.</param>
    /// <param name="x">Share of the time, 0 to 1.</param>
    /// <param name="strength">Overshoot of the Back eases; amplitude of the Elastic and Bounce ones.</param>
    public static float At(Ease ease, float x, float strength)
    {
        if (ease == Ease.Linear) return x;
        var family = FamilyOf(ease);
        return (ease - family) switch
        {
            0 => Inward(family, x, strength),
            1 => 1 - Inward(family, 1 - x, strength),
            _ when x < 0.5f => Inward(family, 2 * x, strength) / 2,
            _ => 1 - Inward(family, 2 - 2 * x, strength) / 2,
        };
    }

    public static float At(Ease ease, float x) => At(ease, x, UsualStrength(ease));

    /// <summary>The eases come in threes, and the In ease names the family.</summary>
    private static Ease FamilyOf(Ease ease) => ease == Ease.Linear ? ease : Ease.InSine + (ease - Ease.InSine) / 3 * 3;

    private static float Inward(Ease family, float x, float strength) => family switch
    {
        Ease.InSine => 1 - MathF.Cos(x * MathF.PI / 2),
        Ease.InQuad => x * x,
        Ease.InCubic => x * x * x,
        Ease.InQuart => x * x * x * x,
        Ease.InQuint => x * x * x * x * x,
        Ease.InExpo => x <= 0 ? 0 : MathF.Pow(2, 10 * (x - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(MathF.Max(0, 1 - x * x)),
        Ease.InBack => x * x * ((strength + 1) * x - strength),
        Ease.InElastic => Elastic(x, strength),
        _ => Bounce(x, strength),
    };

    private static float Elastic(float x, float amplitude)
    {
        const float period = 0.3f;
        if (x is <= 0 or >= 1) return Math.Clamp(x, 0, 1);
        var lag = amplitude < 1 ? period / 4 : period / MathF.Tau * MathF.Asin(1 / amplitude);
        return -MathF.Max(1, amplitude) * MathF.Pow(2, 10 * (x - 1)) * MathF.Sin((x - 1 - lag) * MathF.Tau / period);
    }

    /// <summary>Jumps that grow towards the end; an amplitude above 1 makes them higher.</summary>
    private static float Bounce(float x, float amplitude)
    {
        const float steep = 7.5625f;
        var left = 1 - x;
        return left switch
        {
            < 1 / 2.75f => 1 - steep * left * left,
            < 2 / 2.75f => Jump(1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => Jump(2.25f / 2.75f, 0.9375f),
            _ => Jump(2.625f / 2.75f, 0.984375f),
        };

        float Jump(float middle, float top) => (1 - (steep * (left - middle) * (left - middle) + top)) * amplitude;
    }
}
