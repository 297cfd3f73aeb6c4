using System.Globalization;
using System.Numerics;
using Lumo.Game.Core;
using Lumo.Game.Core.Audio;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Gameplay;
using Lumo.Game.Scenes;

namespace Lumo.Game.Dialogs;

/// <summary>Runs across the screen before a level and shows what to collect. It goes by itself, and then the level begins.</summary>
public sealed class GoalsBannerDialog : SimpleDialog
{
    private const int MostGoals = 4;
    private const float Seconds = 2.55f, In = 0.1f, Out = 2.05f, MoveSeconds = 0.4f, Overshoot = 0.9f;
    private const float BandHeight = 3.3f, BandWidth = 30;

    private readonly SceneObject _band, _halyard, _title;
    private readonly SceneObject[] _goals;
    private readonly Action _afterExit;

    private GoalsBannerDialog(IReadOnlyList<Goal> goals, Action afterExit)
    {
        _afterExit = afterExit;
        _band = Kit.Stretched(Art.Ui.PanelNight, default, new(BandWidth, BandHeight));
        _halyard = new SceneObject("Halyard", at: new(-2.6f, 0.1f - BandHeight / 2), scale: 0.74f) { FennickLook.BuildPointing() };
        _title = Kit.Label(Term.GoalsTitle, new(1.3f, 0.95f), Inks.Light, 4.8f, 4.4f);
        _goals = [.. goals.Take(MostGoals).Select((goal, i) => BuildGoal(goal, i, Math.Min(goals.Count, MostGoals)))];
    }

    /// <param name="goals">What to collect.</param>
    /// <param name="afterExit">Begins the level.</param>
    public static void Show(IReadOnlyList<Goal> goals, Action afterExit) => DialogManager.Instance.ShowDialog(
        new Template("GoalsBannerDialog", () => new GoalsBannerDialog(goals, afterExit).Build()), showLighterBackground: true);

    public override bool CanHandleBackButton() => false;
    public override bool CanCloseOnBlackPanelTouch() => false;

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        _afterExit();
    }

    public override void PlayDialogInAnimation()
    {
        // as far as the screen is wide, in the units of the banner
        var away = CameraHelper.Width / Object.LocalScale.X;
        var run = new Sequence().Of(this)
            .CallAt(In, static () => AudioManager.Play(AudioTag.GoalBannerIn))
            .CallAt(Out, static () => AudioManager.Play(AudioTag.GoalBannerOut));
        Cross(_band, BandWidth, In, Out + 0.12f);
        Cross(_halyard, away, In + 0.14f, Out);
        Cross(_title, away, In + 0.2f, Out + 0.05f);
        for (var i = 0; i < _goals.Length; i++)
        {
            var goal = _goals[i];
            var size = goal.LocalScale.X;
            goal.LocalScale = Vector3.Zero;
            run.Insert(In + 0.42f + 0.1f * i, goal.ScaleTo(size, 0.3f).Ease(Ease.OutBack, 2.2f))
                .Insert(Out + 0.03f * i, goal.LocalMoveXTo(away, MoveSeconds).Ease(Ease.InBack, Overshoot));
        }
        run.CallAt(Seconds, Close);

        void Cross(SceneObject thing, float way, float comes, float goes)
        {
            var rest = thing.LocalPosition.X;
            thing.LocalPosition = thing.LocalPosition with { X = rest - way };
            run.Insert(comes, thing.LocalMoveXTo(rest, MoveSeconds).Ease(Ease.OutBack, Overshoot))
                .Insert(goes, thing.LocalMoveXTo(rest + way, MoveSeconds - 0.05f).Ease(Ease.InBack, Overshoot));
        }
    }

    private static SceneObject BuildGoal(Goal goal, int number, int count)
    {
        var pitch = count < MostGoals ? 1.6f : 1.25f;
        var left = Kit.Words(Inks.Outlined("#FFFFFF", "#2A1466"), 5, 1.1f);
        left.Words = goal.Count.ToString(CultureInfo.InvariantCulture);
        return new SceneObject("Goal", at: new(1.3f + pitch * (number - (count - 1) / 2f), -0.35f), scale: count < MostGoals ? 1.1f : 0.88f)
        {
            ItemPictures.Draw(BoardPictures.Goal(goal.Type), new(0, 0.1f), 1.15f),
            new SceneObject("Count", at: new(0.42f, -0.38f)) { left },
        };
    }

    private SceneObject Build()
    {
        var banner = new SceneObject("GoalsBannerDialog") { new SortingGroup { Layer = Layers.Dialogs }, this, _band, _title, _halyard };
        foreach (var goal in _goals) banner.Add(goal);
        return banner;
    }
}
