namespace Lumo.Game.Backend;

/// <summary>One of the accounts that the cloud remembers for the player.</summary>
/// <param name="UserId">0 when there is none.</param>
/// <param name="UserToken">Shows that the account is the player's.</param>
/// <param name="FacebookId">Set for an account that is linked to friends.</param>
public sealed record CloudUser(long UserId, string UserToken, string FacebookId)
{
    public static readonly CloudUser Nobody = new(0, "", "");

    public bool IsValid => UserId > 0 && UserToken.Length > 0;

    public bool IsFacebook => FacebookId.Length > 0;
}
