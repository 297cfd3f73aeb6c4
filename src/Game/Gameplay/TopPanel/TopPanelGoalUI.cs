using System.Globalization;
using System.Numerics;
using Lumo.Game.Core.Audio;

namespace Lumo.Game.Gameplay;

/// <summary>One goal in the top panel: its icon and what is left to collect, or a check mark once all of it has arrived.</summary>
public sealed class TopPanelGoalUI : Component
{
    private const float HitSeconds = 0.22f, CheckSeconds = 0.3f;

    private bool _played;
    private Tween? _hit;

    public required Sprite GoalImage { get; init; }
    public required Text CountText { get; init; }
    public required SceneObject CheckImage { get; init; }

    /// <summary>When a flight lands, when the last one of many has landed, and with the check mark.</summary>
    public required Particles RingParticle { get; init; }

    public required Particles StarParticle { get; init; }
    public required Particles CheckParticle { get; init; }

    /// <summary>Flights on their way here.</summary>
    public int ActiveCollectAnimations { get; private set; }

    /// <summary>Where flights land.</summary>
    public Vector3 GoalPosition => GoalImage.Object.Position;

    /// <summary>Size of an icon that has arrived.</summary>
    public float GoalScale { get; private set; } = 1;

    /// <summary>Shows a goal of a level that begins.</summary>
    public void Init(Goal source, int goalCount)
    {
        ActiveCollectAnimations = 0;
        _played = false;
        _hit?.Kill();
        CheckImage.KillTweens();
        StopRoutines();
        GoalImage.Picture = BoardPictures.Goal(source.Type);
        Arrange(isCrowded: goalCount > 3);
        ShowCount(source.Count);
        CountText.Object.Active = true;
        CheckImage.Active = false;
    }

    /// <summary>Icon and number stand side by side; where four goals are to fit, the number stands below.</summary>
    private void Arrange(bool isCrowded)
    {
        // some things are larger than a cell of the board
        GoalScale = (isCrowded ? 0.68f : 0.82f) / GoalImage.Picture!.Size.Y;
        GoalImage.Object.LocalScale = new Vector3(GoalScale);
        GoalImage.Object.LocalPosition = isCrowded ? new(0, 0.18f, 0) : new(-0.36f, 0, 0);
        CountText.Object.LocalPosition = isCrowded ? new(0, -0.42f, 0) : new(0.42f, -0.02f, 0);
        CountText.Box = isCrowded ? new(0.9f, 0.5f) : new(0.68f, 0.8f);
        CountText.Size = isCrowded ? 4.2f : 5.8f;
        CheckImage.LocalPosition = isCrowded ? new(0.1f, -0.36f, 0) : new(0.3f, -0.1f, 0);
    }

    /// <param name="count">What is left.</param>
    /// <param name="skipCheckAnimation">More may still come, so that 0 is not the end.</param>
    public void UpdateGoalCount(int count, bool skipCheckAnimation)
    {
        ShowCount(count);
        if (skipCheckAnimation || count > 0 || _played) return;
        _played = true;
        CountText.Object.Active = false;
        Run(Check());
    }

    public void IncreaseActiveCollectAnimationtCount() => ActiveCollectAnimations++;

    /// <summary>A flight has landed.</summary>
    public void PlayGoalCollectHit()
    {
        ActiveCollectAnimations--;
        RingParticle.Play();
        if (ActiveCollectAnimations < 1) StarParticle.Play();
        _hit?.Kill();
        GoalImage.Object.LocalScale = new Vector3(GoalScale);
        _hit = GoalImage.Object.ShakeScale(HitSeconds, 0.2f * GoalScale, vibrato: 10);
    }

    private void ShowCount(int count) => CountText.Words = count.ToString(CultureInfo.InvariantCulture);

    /// <summary>The mark waits for the last flight.</summary>
    private IEnumerator<Wait> Check()
    {
        yield return Wait.While(() => ActiveCollectAnimations > 0);
        AudioManager.Play(AudioTag.UiGoalComplete);
        CheckImage.Active = true;
        CheckImage.LocalScale = new Vector3(3);
        CheckImage.ScaleTo(1, CheckSeconds).Ease(Ease.OutBack, 2);
        yield return Wait.Seconds(0.1f);
        CheckParticle.Play();
    }
}
