namespace Lumo.Levels;

/// <summary>The colours of cubes and of what reacts to them.</summary>
public enum MatchType { Yellow, Red, Blue, Green, Purple, Orange, None = 100 }
