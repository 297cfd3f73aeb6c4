namespace Lumo.Game.Gameplay;

/// <summary>A star beside the score, dim until its score is reached.</summary>
public sealed class ScoreBarStar : Component
{
    private readonly Particles _burst = TopPanelLook.Effect(TopPanelLook.Stars);

    public ScoreBarStar() => _ = new SceneObject("Star")
    {
        this,
        new SortingGroup { Layer = Layers.UI, Order = 8 },
        new Sprite(Art.Panel.ArcStarOff) { Layer = Layers.UI, Order = 8 },
        _burst,
        new SceneObject("WinStar") { WinStar },
    };

    /// <summary>The lit star, over the dim one.</summary>
    public Sprite WinStar { get; } = new(Art.Panel.ArcStar) { Enabled = false, Layer = Layers.UI, Order = 9 };

    /// <param name="index">0 for the first star: each sounds higher than the one before.</param>
    public void PlayWinAnimation(int index)
    {
        AudioManager.Play(AudioTag.UiGameplayStar1 + index);
        WinStar.Enabled = true;
        WinStar.Alpha = 0;
        WinStar.Object.LocalScale = new Vector3(0.25f);
        new Sequence().Of(this)
            .Append(WinStar.FadeTo(1, 0.045f))
            .Join(WinStar.Object.ScaleTo(1.5f, 0.18f))
            .Append(WinStar.Object.ScaleTo(1, 0.18f))
            .CallAt(0.225f, () => _burst.Play());
    }
}
