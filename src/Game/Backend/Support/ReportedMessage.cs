namespace Lumo.Game.Backend;

/// <summary>What somebody has said in the chat of a team, for the people who look into it.</summary>
public sealed record ReportedMessage(string Id, string Words, long FromId, string FromName);
