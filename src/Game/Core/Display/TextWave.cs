namespace Lumo.Game.Core.Display;

/// <summary>Bent text whose letters pop up one after the other.</summary>
public sealed class TextWave(Text text, Curve? vertexCurve = null) : TextCurver(text, vertexCurve)
{
    /// <summary>Seconds that a letter takes.</summary>
    private const float Duration = 0.3f;

    private float _seconds = float.MaxValue;

    /// <summary>Seconds between two letters.</summary>
    public float Delay { get; init; } = 0.03f;

    /// <summary>How far a letter grows beyond its size before it settles.</summary>
    public float EaseOverShoot { get; init; } = 6.21f;

    /// <summary>Hides all letters and lets them come.</summary>
    public void Animate()
    {
        var length = Text.Words.Length * Delay + Duration;
        Tweens.Number(0, length, length, Show).Ease(Ease.Linear).Unscaled().Of(Text);
        Show(0);
    }

    protected override GlyphPose Bend(GlyphPlace letter)
    {
        var pose = base.Bend(letter);
        var share = Math.Clamp((_seconds - letter.Number * Delay) / Duration, 0, 1);
        if (share >= 1) return pose;
        var size = share <= 0 ? 0 : Eases.At(Ease.OutBack, share, EaseOverShoot);
        // a letter grows from the middle, not from its foot
        var middle = new Vector2(0.3f, 0.35f) * (Text.Size / 10);
        return pose with { Offset = pose.Offset + middle * (1 - size), Scale = size };
    }

    private void Show(float seconds)
    {
        _seconds = seconds;
        Text.Repaint();
    }
}
