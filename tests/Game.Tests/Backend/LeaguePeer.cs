using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Backend;

/// <summary>The champions league of a <see cref="Peer"/>, with two other players in the group.</summary>
public sealed class LeaguePeer
{
    private readonly Peer _peer;

    public LeaguePeer(Peer peer)
    {
        _peer = peer;
        peer.On(MessageTypes.CL_STATUS_MSG, _ => Tell());
        peer.On(MessageTypes.CL_JOIN_MSG, Join);
        peer.On(MessageTypes.CL_GET_LEADERBOARD_MSG, _ => new() { { 1, Group } });
        peer.On(MessageTypes.CL_SYNC_LEVEL_MSG, asked =>
        {
            (Stage, Stars) = ((int)asked.Number(1), Stars + (int)asked.Number(4));
            return null;
        });
    }

    public ClStatusType Status { get; set; } = ClStatusType.OPEN;

    /// <summary>Until it ends.</summary>
    public int Seconds { get; set; } = 100_000;

    /// <summary>As the game has told it.</summary>
    public int Stage { get; set; } = 1;

    /// <summary>Of all stages.</summary>
    public int Stars { get; private set; }

    public string? Nickname { get; private set; }

    private Fields Group => new()
    {
        { 1, 12 }, { 2, Member(77, "Comet", 9, 1) }, { 2, Member(_peer.Account.UserId, Nickname ?? "", Stage, 5) }, { 2, Member(78, "Mila", 1, 9) },
    };

    private static Fields Member(long id, string name, int score, int entered) =>
        new() { { 1, id.ToString() }, { 2, name }, { 3, score }, { 4, entered } };

    private Fields Tell()
    {
        var answer = new Fields { { 1, (long)Status }, { 2, 7 }, { 3, Seconds }, { 5, "3,20\n5,20" }, { 6, """{"rewards":[{"id":1,"amount":600,"rank":2}]}""" } };
        if (Status > ClStatusType.OPEN) answer.Add(4, Group);
        return answer;
    }

    /// <summary>From now on. Before that every claim fails.</summary>
    public void TakeClaims() => _peer.On(MessageTypes.CL_CLAIM_MSG, _ =>
    {
        Status = ClStatusType.CLOSED;
        return null;
    });

    /// <summary>Nobody takes part without a name.</summary>
    private Fields Join(Fields asked)
    {
        Nickname ??= asked.Text(2);
        if (Nickname == null) return new() { { 1, (long)ClJoinStatusType.NO_NICKNAME } };
        Status = ClStatusType.CONNECTED;
        return new() { { 1, (long)ClJoinStatusType.SUCCESS }, { 2, Group } };
    }
}
