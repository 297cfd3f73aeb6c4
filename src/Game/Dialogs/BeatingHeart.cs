namespace Lumo.Game.Dialogs;

/// <summary>A heart that beats.</summary>
public static class BeatingHeart
{
    private const float Swell = 1.07f;

    public static SceneObject Build(Picture picture, Vector2 at, float height)
    {
        var heart = ItemPictures.Draw(picture, at, height);
        var rest = heart.LocalScale.X;
        new Sequence().Of(heart)
            .Append(heart.ScaleTo(rest * Swell, 0.12f).Ease(Ease.OutSine))
            .Append(heart.ScaleTo(rest, 0.14f).Ease(Ease.InOutSine))
            .Append(heart.ScaleTo(rest * Swell, 0.12f).Ease(Ease.OutSine))
            .Append(heart.ScaleTo(rest, 0.3f).Ease(Ease.InOutSine))
            .Interval(0.6f)
            .Loop();
        return heart;
    }
}
