namespace Lumo.Game.Data;

/// <param name="TimeLeft">Seconds until the next life.</param>
/// <param name="LivesCount">Regular lives, 0 to 5.</param>
public readonly record struct LifeData(int TimeLeft, int LivesCount);
