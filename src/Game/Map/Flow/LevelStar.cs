namespace Lumo.Game.Map;

/// <summary>A star on its way from a won level to the star chest.</summary>
internal static class LevelStar
{
    private const float InSeconds = 0.6f, BlurSeconds = 0.22f, RestSeconds = 0.25f, OutSeconds = 0.55f, RestScale = 1.7f;

    private static readonly ParticleRecipe Trail = new()
    {
        Pictures = [Art.Effects.Star4],
        Loops = true,
        Rate = 45,
        Life = (0.25f, 0.5f),
        Speed = (0.2f, 0.7f),
        Size = (0.14f, 0.34f),
        Area = new(0.2f),
        Colors = [Color.White, Color.Hex("#FFE08A")],
        Growth = new(new(0, 1), new(1, 0)),
        Trails = true,
    };

    /// <param name="rest">Where it shows itself, in the world.</param>
    /// <param name="goal">Flies there.</param>
    /// <param name="landed">It has arrived.</param>
    public static Sequence Fly(Vector2 rest, SceneObject goal, Action landed)
    {
        var (star, picture, trail) = Build(rest - new Vector2(0, 4.5f));
        // at first it shoots up too fast for the eye, then it turns once as it slows down
        (picture.Picture, star.LocalAngle) = (Art.Ui.StarBlur, 0);
        return new Sequence().Of(star)
            .Append(star.LocalMoveTo(rest, InSeconds).Ease(Ease.OutBack, 1.1f))
            .Join(star.ScaleTo(RestScale, InSeconds).Ease(Ease.OutBack))
            .Insert(BlurSeconds, star.TurnBy(-360, InSeconds - BlurSeconds).Ease(Ease.OutSine))
            .CallAt(BlurSeconds, () => picture.Picture = Art.Ui.Star)
            .CallAt(0.15f, static () => AudioManager.Play(AudioTag.ChestCardTurn))
            .Interval(RestSeconds)
            .Call(() => trail.Play())
            .Append(star.MoveTo(goal.Position, OutSeconds).Ease(Ease.InBack, 1.3f))
            .Join(star.ScaleTo(0.75f, OutSeconds).Ease(Ease.InSine))
            .Call(() => Land(star, landed));
    }

    /// <summary>Flies on to somewhere else, where the star counts as well.</summary>
    /// <param name="start">From where, in the world.</param>
    /// <param name="goal">Flies there.</param>
    /// <param name="after">Seconds before it sets off.</param>
    /// <param name="landed">It has arrived.</param>
    public static Sequence FlyOn(Vector2 start, SceneObject goal, float after, Action landed)
    {
        var (star, _, trail) = Build(start);
        return new Sequence().Of(star)
            .Interval(after)
            .Call(() => trail.Play())
            .Append(star.ScaleTo(0.9f, 0.2f).Ease(Ease.OutBack))
            .Join(star.TurnTo(0, OutSeconds, shorterWay: false).Ease(Ease.OutSine))
            .Append(star.MoveTo(goal.Position, OutSeconds).Ease(Ease.InBack, 1.3f))
            .Join(star.ScaleTo(0.6f, OutSeconds).Ease(Ease.InSine))
            .Call(() => Land(star, landed));
    }

    private static (SceneObject Star, Sprite Picture, Particles Trail) Build(Vector2 at)
    {
        var trail = new Particles(Trail) { PlaysOnWake = false };
        var picture = new Sprite(Art.Ui.Star);
        var star = new SceneObject("LevelStar", at: at, angle: 200, scale: 0)
        {
            new SortingGroup { Layer = Layers.UI, Order = 30000 },
            trail,
            new SceneObject("Picture", scale: 0.62f * Kit.PictureScale) { picture },
        }.Enter();
        return (star, picture, trail);
    }

    private static void Land(SceneObject star, Action landed)
    {
        star.Destroy();
        landed();
    }
}
