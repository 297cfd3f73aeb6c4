namespace Lumo.Game.Dialogs;

/// <summary>A heart that beats.</summary>
public sealed class BeatingHeart : Component
{
    private const float Swell = 1.07f;

    public static SceneObject Build(Picture picture, Vector2 at, float height)
    {
        var heart = ItemPictures.Draw(picture, at, height);
        heart.Add(new BeatingHeart());
        return heart;
    }

    protected override void OnStart()
    {
        var rest = Object.LocalScale.X;
        new Sequence().Of(Object)
            .Append(Object.ScaleTo(rest * Swell, 0.12f).Ease(Ease.OutSine))
            .Append(Object.ScaleTo(rest, 0.14f).Ease(Ease.InOutSine))
            .Append(Object.ScaleTo(rest * Swell, 0.12f).Ease(Ease.OutSine))
            .Append(Object.ScaleTo(rest, 0.3f).Ease(Ease.InOutSine))
            .Interval(0.6f)
            .Loop();
    }
}
