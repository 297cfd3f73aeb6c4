namespace Lumo.Levels;

/// <summary>The item groups of a level, from which group tiles and refills are drawn.</summary>
public enum GroupId { None, All, Group1, Group2, Group3, Group4, Group5, Group6, Group7, Group8, Group9, Group10, Group11 }
