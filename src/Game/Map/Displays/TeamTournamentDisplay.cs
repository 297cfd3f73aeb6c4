using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Gameplay;
using Lumo.Game.Tries;

namespace Lumo.Game.Map;

/// <summary>The team tournament: a shield in a fire that flares up every few seconds.</summary>
public sealed class TeamTournamentDisplay : EventDisplay
{
    private const float SecondsBetween = 3, SecondsBeforeStars = 0.5f;

    /// <summary>Seconds after this tournament from which on the end of the star tournament is no help: then this one asks the backend itself.</summary>
    private const int SoonAfter = 5;

    private const string PlayParticle = "PlayParticle", StartParticles = "StartParticles";

    private static readonly Part Fire = new("Fire"), Shield = new("Shield");

    private static readonly Clip TeamTournamentCollectAnimation2 = new("TeamTournamentCollectAnimation2", 1)
    {
        { Fire, Moves.ScaleY, (0, 1), (0.16f, 0.82f), (0.34f, 1.3f), (0.5f, 0.96f), (0.66f, 1.12f), (1, 1) },
        { Fire, Moves.ScaleX, (0, 1), (0.16f, 1.08f), (0.34f, 0.94f), (0.5f, 1.05f), (1, 1) },
        { Shield, Moves.Scale, (0, 1), (0.16f, 0.88f), (0.34f, 1.2f), (0.5f, 0.96f), (0.66f, 1.03f), (1, 1) },
        { Shield, Moves.Angle, (0, 0), (0.24f, -8), (0.4f, 7), (0.56f, -4), (0.72f, 0) },
        { 0.2f, PlayParticle },
        { 0.3f, StartParticles },
    };

    /// <summary>Tongues of fire that come loose.</summary>
    private static readonly ParticleRecipe Flame = new()
    {
        Pictures = [Art.Effects.Droplet],
        Bursts = [new(0, 7, 9)],
        Duration = 0.1f,
        Life = (0.35f, 0.6f),
        Speed = (0.9f, 2),
        Size = (0.12f, 0.26f),
        Area = new(0.3f, 0.08f),
        Spread = 24,
        Pull = new(0, 1.2f),
        Colors = [Debris.Gold, Debris.Fire, Color.Hex("#FFF1A0")],
        Growth = EffectCurves.Shrink,
    };

    private static readonly ParticleRecipe Embers = Debris.Sparkles with
    {
        Bursts = [new(0, 6, 8)],
        Life = (0.5f, 0.9f),
        Speed = (0.4f, 1.4f),
        Area = new(0.5f, 0.3f),
        Spread = 60,
        Colors = [Debris.Gold, Debris.Fire],
    };

    private readonly Animator _animator = new();
    private readonly Particles _flameParticle = new(Flame) { PlaysOnWake = false }, _backgroundParticles = new(Embers) { PlaysOnWake = false };
    private Routine? _iconAnimation;

    public TeamTournamentDisplay() : base(MapSide.Right)
    {
        _animator.Happened += what => (what == PlayParticle ? _flameParticle : _backgroundParticles).Play();
        var scale = PictureHeight / Art.Ui.TeamTournament.Size.Y;
        // both parts are placed by the point about which they swell
        var unit = Art.Ui.TeamTournament.Size.Y / 100;
        Body.Add(new SceneObject("Thing", at: new(0, 0.03f), scale: scale)
        {
            _animator,
            new SceneObject("Embers", scale: 1 / scale) { _backgroundParticles },
            new SceneObject("FirePlace", at: new(0, -38 * unit)) { new SceneObject("Fire", part: Fire) { new Sprite(Art.Ui.TeamTournamentFire) } },
            new SceneObject("Flames", at: new(0, 20 * unit), scale: 1 / scale) { _flameParticle },
            new SceneObject("ShieldPlace", at: new(0, -12 * unit)) { new SceneObject("Shield", part: Shield) { new Sprite(Art.Ui.TeamTournamentShield) } },
        });
    }

    public override bool CanBeSwapped => TimeLeft.IsOver;

    private static TeamTournamentEventManager? Tournament => GeneralEventManager.Instance.TeamTournament;

    public override void UpdateDisplay()
    {
        Object.Active = !LifeHackHelper.IsHacked && Tournament is { ShouldShowDisplayButton: true };
        if (!Object.Active) return;
        var stars = GeneralEventManager.Instance.StarTournament;
        Count(static () => Tournament?.Duration ?? 0, asksBackend: stars == null || stars.Duration - Tournament!.Duration > SoonAfter);
        // after a win it waits for the stars
        if (!LevelTry.LastLevel.MovedToNextLevel) StartIconAnimation(playInstant: false);
    }

    /// <summary>Flares up every few seconds from now on.</summary>
    /// <param name="playInstant">The first time at once, because stars arrive.</param>
    public void StartIconAnimation(bool playInstant)
    {
        if (TimeLeft.IsOver || !playInstant && _iconAnimation is { Ended: false }) return;
        _iconAnimation?.Stop();
        _iconAnimation = Run(Flare(playInstant ? SecondsBeforeStars : SecondsBetween));
    }

    protected override void Open()
    {
        if (!IsConnected()) return;
        if (Tournament is not { } tournament)
        {
            UpdateDisplay();
            return;
        }
        if (tournament.IsThrottled) Neighbours.Map.ShowError(Term.Error_Connection);
        else if (tournament.Status <= TeamTournamentStatus.Open) TeamTournamentAnnouncementDialog.Show();
        else if (tournament is { Status: TeamTournamentStatus.Finished, ExtraTime: 0 }) TeamTournamentRewardsDialog.Show();
        else if (tournament.Status <= TeamTournamentStatus.Finished) TeamTournamentInfoDialog.Show();
    }

    private IEnumerator<Wait> Flare(float wait)
    {
        while (!TimeLeft.IsOver)
        {
            yield return Wait.Seconds(wait);
            wait = SecondsBetween;
            if (!DialogManager.Instance.AreThereActiveDialogs) _animator.Play(TeamTournamentCollectAnimation2);
        }
    }
}
