using System.Numerics;

namespace Lumo.Game.Gameplay;

/// <summary>The panel above the board, with moves left, goals and score. So far it keeps what the board needs to know of it.</summary>
public sealed class HalyardTopPanel : Component
{
    private const float RowWidth = 3.6f;

    /// <summary>The places of up to four goals, from the left.</summary>
    public required TopPanelGoalUI[] GoalUIList { get; init; }

    /// <summary>Where the moves that are left stand. After a win they fly off from there.</summary>
    public Vector3 MovesLeftPosition => Object.Position;

    /// <summary>Lays out the goals of a level.</summary>
    public void SceneReloadedSetups(Level level)
    {
        var count = Math.Min(level.Goals.Count, GoalUIList.Length);
        var size = count == 4 ? 0.6f : 0.7f;
        var gap = (RowWidth - size * count) / (count + 1);
        for (var i = 0; i < count; i++)
        {
            var slot = GoalUIList[i];
            slot.Init(level.Goals[i]);
            slot.Object.LocalPosition = slot.Object.LocalPosition with { X = size * (i + 0.5f) + gap * (i + 1) - RowWidth / 2 };
            slot.Object.LocalScale = new Vector3(size);
        }
        ShowMovesLeft(level.MovesLeft);
    }

    public void ShowMovesLeft(int moves) { }

    public void UpdateScoreBar(int score) { }

    public void UpdateGoalCount(int slot, int count, bool skipCheckAnimation) { }

    /// <summary>Flights on their way to a goal.</summary>
    public int GetActiveCollectAnimationsCount(int slot) => GoalUIList[slot].ActiveCollectAnimations;

    public void IncreaseActiveCollectAnimationtCount(int slot) => GoalUIList[slot].IncreaseActiveCollectAnimationtCount();

    public void PlayGoalCollectHit(int slot) => GoalUIList[slot].PlayGoalCollectHit();
}
