using Lumo.Game.Core;

namespace Lumo.Game.Gameplay;

/// <summary>The scene in which levels are played.</summary>
public static class GameplayScene
{
    public static void Build(ILevelHost host)
    {
        var slots = Enumerable.Range(0, 4).Select(static _ => new TopPanelGoalUI()).ToArray();
        var topPanel = new HalyardTopPanel { GoalUIList = slots };
        var taps = new TapListener();
        var boosterTaps = new BoosterTapListener();
        var falls = new FallManager();
        var hints = new HintManager();
        var score = new ScoreManager();
        var logo = new WinLogoAnimation();
        var chars = new WinCharsAnimation();
        var win = new WinAnimation { Logo = logo, Chars = chars };
        var board = new SceneObject("Board", at: new(0, -0.6f));

        new SceneObject("Camera") { new Camera { HalfHeight = 8.4f, Background = Color.Hex("#5A6FB0") } }.Enter();
        var panel = new SceneObject("TopPanel", at: new(0, 6.6f)) { topPanel };
        foreach (var slot in slots) panel.Add(new SceneObject("Goal") { slot });
        panel.Enter();
        new SceneObject("Managers") { falls, hints, score, new CollectManager(), taps }.Enter();
        new SceneObject("BoosterTaps", active: false) { boosterTaps }.Enter();
        new SceneObject("Win") { win, logo, chars }.Enter();
        board.Add(new LevelBuilder
        {
            Host = host,
            CurrentTopPanel = topPanel,
            Falls = falls,
            Hints = hints,
            Score = score,
            Win = win,
            Taps = taps,
            BoosterTaps = boosterTaps,
            ShakePanels = [board],
        });
        board.Enter();
    }
}
