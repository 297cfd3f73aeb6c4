namespace Lumo.Game.Loading;

/// <summary>The scenes that the game moves between.</summary>
public enum Scenes { None, GamePlay, Map, Start, Empty }
