namespace Lumo.Game.Events;

/// <summary>How many stars a team has collected, of those that it needs.</summary>
public sealed class StarBar : Component
{
    private const float Height = 0.62f, Margin = 0.14f, LeastFilling = 0.42f, FillSeconds = 2;

    private readonly Sprite _filling = new(Art.Ui.ProgressGold);
    private readonly Text _count;
    private readonly float _width;
    private readonly int _target;

    private StarBar(float width, int target)
    {
        (_width, _target) = (width, target);
        _count = Kit.Words(Inks.Outlined("#FFF4DC", "#2A1D5E"), 3.6f, width - 1);
    }

    /// <param name="at">Its middle.</param>
    /// <param name="width">From end to end.</param>
    /// <param name="target">Stars that fill it; 0 when that is not known.</param>
    public static StarBar Build(Vector2 at, float width, int target)
    {
        var bar = new StarBar(width, target);
        _ = new SceneObject("StarBar", at: at)
        {
            bar,
            Kit.Stretched(Art.Ui.ProgressGroove, default, new(width, Height)),
            new SceneObject("Filling", scale: Kit.PictureScale) { bar._filling },
            new SceneObject("Count") { bar._count },
            new SceneObject("Star", at: new(width / 2 - 0.05f, 0.02f), scale: 0.62f * Kit.PictureScale) { new Sprite(Art.Ui.Star) },
        };
        return bar;
    }

    public void Show(int stars)
    {
        var shown = Math.Clamp(stars, 0, _target);
        _count.Words = $"{shown} / {_target}";
        var share = _target == 0 ? 0 : (float)shown / _target;
        _filling.Enabled = share > 0;
        var width = float.Lerp(LeastFilling, _width - Margin, share);
        _filling.Size = Kit.ToPicture(new(width, Height - Margin));
        _filling.Object.LocalPosition = new Vector3((width - _width + Margin) / 2, 0.01f, 0);
    }

    /// <summary>Fills up before the player's eyes.</summary>
    public void Fill(int from, int to) => Tweens.Number(from, Math.Min(to, _target), FillSeconds, stars => Show((int)stars)).Ease(Ease.OutQuart).Of(Object);
}
