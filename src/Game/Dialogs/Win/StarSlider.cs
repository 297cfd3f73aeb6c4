namespace Lumo.Game.Dialogs;

/// <summary>Lets light sweep over a star from time to time, over one star after the other.</summary>
internal static class StarSlider
{
    private const string Location = "_ShineLocation";
    private const float Before = 1, After = -0.1f, SweepSeconds = 0.37f, Pause = 2.63f, Lag = 0.5f;

    /// <param name="star">Its picture.</param>
    /// <param name="order">0 for the first star.</param>
    public static void Begin(Sprite star, int order)
    {
        var shine = new Effect(Effects.Shine) { [Location] = Before };
        star.Effect = shine;
        new Sequence().Of(star)
            .Append(Tweens.Number(Before, After, SweepSeconds, place => shine[Location] = place).Ease(Ease.Linear))
            .Interval(Pause)
            .After(Lag * order)
            .Loop();
    }
}
