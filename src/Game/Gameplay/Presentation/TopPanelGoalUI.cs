using System.Numerics;

namespace Lumo.Game.Gameplay;

/// <summary>One goal in the top panel: its icon, and how many flights are on their way to it.</summary>
public sealed class TopPanelGoalUI : Component
{
    public int ActiveCollectAnimations { get; private set; }

    /// <summary>Where flights land.</summary>
    public Vector3 GoalPosition => Object.Position;

    /// <summary>Size of an icon that has arrived.</summary>
    public float GoalScale => Object.LocalScale.X;

    public void Init(Goal source) => ActiveCollectAnimations = 0;

    public void IncreaseActiveCollectAnimationtCount() => ActiveCollectAnimations++;

    /// <summary>A flight has landed.</summary>
    public void PlayGoalCollectHit() => ActiveCollectAnimations--;
}
