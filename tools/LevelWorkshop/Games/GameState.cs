namespace Lumo.LevelWorkshop.Games;

/// <summary>How a game stands. With an offer open, the player can still go on.</summary>
public enum GameState { Playing, Won, Offer, Lost }
