namespace Lumo.Game.Gameplay;

/// <summary>
/// The score as light that runs along an arc. The third star is not its end: who plays on beyond it still sees it grow.
/// </summary>
public sealed class ScoreBar : Component
{
    /// <summary>In degrees, 0 on the right and 90 at the top: where the light begins, and how far it runs up to the third star.</summary>
    private const float Start = 211, Length = 202;

    /// <summary>The end of the arc, as a share of the way to the third star.</summary>
    private const float Most = 1.2f;

    private const float Radius = 1.58f, RunSeconds = 0.35f;

    /// <summary>Sparkles at the end of the light.</summary>
    private readonly SceneObject _tip = TopPanelLook.Draw(Art.Panel.ArcTip, 7);

    private int[] _starScores = [];
    private int _nextStar;
    private float _shown;
    private Tween? _run;

    public ScoreBar()
    {
        var bar = new SceneObject("ScoreBar") { this, FillSpriteRenderer, TopPanelLook.Draw(Art.Panel.ArcGroove, 5), _tip };
        foreach (var star in Stars) bar.Add(star.Object);
    }

    /// <summary>The light.</summary>
    public Sprite FillSpriteRenderer { get; } = new(Art.Panel.ArcLight) { Effect = new Effect(Effects.Arc), Layer = Layers.UI, Order = 6 };

    public ScoreBarStar[] Stars { get; } = [new(), new(), new()];

    /// <summary>Puts the stars of a level that begins at their scores.</summary>
    public void Init(int[] starScores)
    {
        _starScores = starScores;
        Fill(0);
        for (var i = 0; i < Stars.Length; i++) Stars[i].Object.LocalPosition = PlaceAt(AngleOf(ShareOf(starScores[i])));
    }

    public void Show(int score)
    {
        if (_starScores.Length == 0) return;
        _run?.Kill();
        _run = Tweens.Number(_shown, ShareOf(score), RunSeconds, Fill).Of(this);
        // a great score can win several at once, from the lowest on
        for (; _nextStar < Stars.Length && score >= _starScores[_nextStar]; _nextStar++) Stars[_nextStar].PlayWinAnimation(_nextStar);
    }

    private float ShareOf(int score) => MathF.Min((float)score / _starScores[^1], Most);

    private static float AngleOf(float share) => Start - Length * share;

    private static Vector3 PlaceAt(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
        return new Vector3(cos, sin, 0) * Radius;
    }

    private void Fill(float share)
    {
        _shown = share;
        FillSpriteRenderer.Effect!["_Angle"] = AngleOf(share);
        FillSpriteRenderer.Enabled = _tip.Active = share > 0;
        _tip.LocalPosition = PlaceAt(AngleOf(share));
    }
}
