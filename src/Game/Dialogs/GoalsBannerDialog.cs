using Lumo.Game.Core.Figures;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>Runs across the screen before a level and shows what to collect. It goes by itself, and then the level begins.</summary>
public sealed class GoalsBannerDialog : CloseBlockedDialog
{
    private const int MostGoals = 4;
    private const float Seconds = 2.55f, In = 0.1f, Out = 2.05f, MoveSeconds = 0.4f, Overshoot = 0.9f;
    private const float BandHeight = 3.3f, BandWidth = 30, HalyardX = -2.6f, GoalsX = 1.3f;

    private readonly SceneObject _band, _halyard, _goalsTray;
    private readonly SceneObject[] _goals;
    private Sequence? _run;

    private GoalsBannerDialog(IReadOnlyList<Goal> goals, Action afterExit)
    {
        OnDialogClosedAction = afterExit;
        _band = Kit.Stretched(Art.Ui.PanelNight, default, new(BandWidth, BandHeight));
        _halyard = new SceneObject("Halyard", at: new(HalyardX, 0.1f - BandHeight / 2), scale: 0.74f) { FennickLook.BuildPointing() };
        // the bubbles of a soap count from 0 up, and nobody is asked for them yet
        _goals = [.. goals.Where(static goal => goal.Count > 0).Take(MostGoals).Select(BuildGoal)];
        _goalsTray = new SceneObject("Goals") { Kit.Label(Term.GoalsTitle, new(GoalsX, 0.95f), Inks.Light, 4.8f, 4.4f) };
        // many of them stand closer, so that Fennick's tail covers none
        var (pitch, size) = _goals.Length switch { < 3 => (1.6f, 1.1f), 3 => (1.42f, 0.98f), _ => (1.1f, 0.8f) };
        for (var i = 0; i < _goals.Length; i++)
            _goalsTray.Add(new SceneObject("Place", at: new(GoalsX + pitch * (i - (_goals.Length - 1) / 2f), -0.35f), scale: size) { _goals[i] });
    }

    /// <param name="goals">What to collect.</param>
    /// <param name="afterExit">Begins the level.</param>
    public static void Show(IReadOnlyList<Goal> goals, Action afterExit) => DialogManager.Instance.ShowDialog(
        new Template("GoalsBannerDialog", () => new GoalsBannerDialog(goals, afterExit).Build()), showLighterBackground: true);

    public override void PlayDialogInAnimation()
    {
        Object.Active = true;
        // as far as the screen is wide, in the units of the banner
        var away = CameraHelper.Width / Object.LocalScale.X;
        _run = new Sequence().Of(this)
            .CallAt(In, static () => AudioManager.Play(AudioTag.GoalBannerIn))
            .CallAt(Out, static () => AudioManager.Play(AudioTag.GoalBannerOut));
        Cross(_band, 0, BandWidth, In, Out + 0.12f);
        Cross(_halyard, HalyardX, away, In + 0.14f, Out);
        Cross(_goalsTray, 0, away, In + 0.2f, Out + 0.04f);
        for (var i = 0; i < _goals.Length; i++)
        {
            _goals[i].LocalScale = Vector3.Zero;
            _run.Insert(In + 0.42f + 0.1f * i, _goals[i].ScaleTo(1, 0.3f).Ease(Ease.OutBack, 2.2f));
        }
        _run.CallAt(Seconds, Close);
    }

    /// <summary>Another dialog can cover it; then it runs once more.</summary>
    public override void PlayDialogOutFast()
    {
        _run?.Kill();
        base.PlayDialogOutFast();
    }

    /// <summary>Lets something come from the left, stay a while, and go on to the right.</summary>
    private void Cross(SceneObject thing, float rest, float way, float comes, float goes)
    {
        thing.LocalPosition = thing.LocalPosition with { X = rest - way };
        _run!.Insert(comes, thing.LocalMoveXTo(rest, MoveSeconds).Ease(Ease.OutBack, Overshoot))
            .Insert(goes, thing.LocalMoveXTo(rest + way, MoveSeconds - 0.05f).Ease(Ease.InBack, Overshoot));
    }

    private static SceneObject BuildGoal(Goal goal) => new("Goal")
    {
        ItemPictures.Draw(BoardPictures.Goal(goal.Type), new(0, 0.1f), 1.15f),
        new SceneObject("Count", at: new(0.42f, -0.38f)) { Kit.Words(Inks.Outlined("#FFFFFF", "#2A1466"), 5, 1.1f, goal.Count.ToString()) },
    };

    private SceneObject Build() => new("GoalsBannerDialog") { new SortingGroup { Layer = Layers.Dialogs }, this, _band, _goalsTray, _halyard };
}
