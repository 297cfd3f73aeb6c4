using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>What follows a win, without the work of winning.</summary>
internal static class WinShowcase
{
    private const int Level = 7;

    [Showcase("Win")]
    private static void Build()
    {
        LevelBuilder.Request = new LevelRequest(Level);
        GameplayScene.Build(new LevelShowcase());
        Routine.InScene(Win());
    }

    private static IEnumerator<Wait> Win()
    {
        yield return Wait.Seconds(1);
        var level = LevelBuilder.ActiveLevel!;
        foreach (var goal in level.Goals)
            while (goal.Count > 0)
                level.DecreaseGoal(goal.Type);
    }
}
