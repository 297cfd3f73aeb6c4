using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Social;

namespace Lumo.Game.Map;

/// <summary>The star tournament. Light sweeps over it, and once the player takes part it shows the rank.</summary>
public sealed class StarTournamentDisplay : EventDisplay
{
    private const float SweepSeconds = 1.5f, BeforeSweep = 1, AfterSweep = -0.1f, BetweenStars = 0.15f, SecondsBeforeStars = 0.5f;
    private const string ShineLocation = "_ShineLocation";

    private static readonly Part Emblem = new("Emblem");

    /// <summary>Ducks under the star that arrives, and shows it proudly.</summary>
    private static readonly Clip StarTournamentMapIconStarCollectAnimation = new("StarTournamentMapIconStarCollectAnimation", 0.6f)
    {
        { Emblem, Moves.Scale, (0, 1), (0.08f, 0.8f), (0.22f, 1.28f), (0.36f, 0.94f), (0.48f, 1.04f), (0.6f, 1) },
        { Emblem, Moves.Angle, (0, 0), (0.08f, -6), (0.22f, 8), (0.36f, -4), (0.6f, 0) },
    };

    private readonly Effect _shine = new(Effects.Shine) { [ShineLocation] = BeforeSweep };
    private readonly Text _rank = Kit.Words(ButtonLook.Gold.Ink, 3.4f, 0.62f);
    private readonly Animator _animator = new();

    public StarTournamentDisplay() : base(MapSide.Right) => Body.Add(new SceneObject("Thing")
    {
        _animator,
        new SceneObject("Emblem", part: Emblem)
        {
            Place(new Sprite(Art.Ui.StarTournament) { Effect = _shine }),
            new SceneObject("Rank", at: new(0, 0.06f)) { _rank },
        },
    });

    private static StarTournamentEventManager? Tournament => GeneralEventManager.Instance.StarTournament;

    public override void UpdateDisplay()
    {
        var tournament = LifeHackHelper.IsHacked ? null : Tournament;
        var hasJoined = tournament?.Status >= StarTournamentStatus.Joined;
        Object.Active = tournament is { IsPlayerFarEnough: true } && (hasJoined || tournament.Duration >= StarTournamentEventManager.AnnouncementTime);
        if (!Object.Active) return;
        _rank.Words = hasJoined ? tournament!.Rank.ToString() : "";
        Count(static () => Tournament?.Duration ?? 0, asksBackend: true);
    }

    /// <summary>The stars of the last level count here as well.</summary>
    /// <param name="stars">How many.</param>
    /// <param name="start">Where they come from, in the world.</param>
    public void PlayStarCollectAnimation(int stars, Vector2 start)
    {
        if (!Object.Active || Tournament is not { Duration: > 0 }) return;
        for (var i = 0; i < stars; i++)
        {
            var flight = LevelStar.FlyOn(start, Object, SecondsBeforeStars + i * BetweenStars, () =>
            {
                _animator.Play(StarTournamentMapIconStarCollectAnimation);
                PlayHit();
            });
            MapUIAnimationController.Instance?.Expect(flight.Duration);
        }
    }

    protected override void OnEnabled() => Run(Sweep());

    protected override void Open()
    {
        if (!IsConnected() || Tournament is not { } tournament) return;
        var hasJoined = tournament.Status >= StarTournamentStatus.Joined;
        if (tournament.Duration > 0)
        {
            if (hasJoined) StarTournamentInfoDialog.Show(StarTournamentCreateUserDialog.Show);
            else if (tournament.IsThrottled) Neighbours.Map.ShowError(Term.Error_Connection);
            else StarTournamentAnnouncementDialog.Show();
        }
        else if (tournament.Status == StarTournamentStatus.Joined) StarTournamentRewardsDialog.Show(asksForEvents: true);
        else StarTournamentResultDialog.Show();
    }

    private IEnumerator<Wait> Sweep()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Looks.Range(0, 1f));
            yield return Tweens.Number(BeforeSweep, AfterSweep, SweepSeconds, place => _shine[ShineLocation] = place).Ease(Ease.InOutSine).Of(Object);
        }
    }
}
