using Lumo.Game.Core;

namespace Lumo.Game.Gameplay;

/// <summary>The scene in which levels are played.</summary>
public static class GameplayScene
{
    public static void Build()
    {
        var slots = Enumerable.Range(0, 4).Select(static _ => new TopPanelGoalUI()).ToArray();
        var topPanel = new HalyardTopPanel { GoalUIList = slots };
        var taps = new TapListener();
        var boosterTaps = new BoosterTapListener();
        var falls = new FallManager();
        var score = new ScoreManager();
        var board = new SceneObject("Board", at: new(0, -0.6f));

        new SceneObject("Camera") { new Camera { HalfHeight = 8.4f, Background = Color.Hex("#5A6FB0") } }.Enter();
        var panel = new SceneObject("TopPanel", at: new(0, 6.6f)) { topPanel };
        foreach (var slot in slots) panel.Add(new SceneObject("Goal") { slot });
        panel.Enter();
        new SceneObject("Managers") { falls, score, new CollectManager(), taps }.Enter();
        new SceneObject("BoosterTaps", active: false) { boosterTaps }.Enter();
        board.Add(new LevelBuilder
        {
            CurrentTopPanel = topPanel,
            Falls = falls,
            Score = score,
            Taps = taps,
            BoosterTaps = boosterTaps,
            ShakePanels = [board],
        });
        board.Enter();
    }
}
