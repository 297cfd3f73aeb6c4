namespace Lumo.Game.Data;

/// <summary>Stars for the team chest.</summary>
/// <param name="UserId">A member, or minus the event's id for the whole team.</param>
/// <param name="LastStarCount">What was shown last.</param>
/// <param name="Status">For a member whether the prize was taken, for the team how the event stands.</param>
public sealed record TeamChestEntity(long UserId, string NickName, int LastStarCount, int CurrentStarCount, int Status) : Entity;
