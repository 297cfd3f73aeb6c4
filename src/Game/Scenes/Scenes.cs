namespace Lumo.Game.Scenes;

/// <summary>The scenes that the game moves between.</summary>
public enum Scenes { None, GamePlay, Map, Start, Empty }
