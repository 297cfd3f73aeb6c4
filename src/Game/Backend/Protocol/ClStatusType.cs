namespace Lumo.Game.Backend.Protocol;

/// <summary>How the champions league stands for the player. Stored by name.</summary>
public enum ClStatusType { CLOSED, OPEN, CONNECTED, FINISHED }
