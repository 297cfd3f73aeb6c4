namespace Lumo.Game.Events;

/// <summary>How the team chest stands, by the backend's numbers.</summary>
public enum TeamChestStatus { Error, Open, Succeed, Failed, Claimed }
