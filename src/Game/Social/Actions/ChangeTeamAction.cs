using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Brings the player from one team to another, and back if the other one takes nobody any more.</summary>
public sealed class ChangeTeamAction(SocialHelper helper)
{
    /// <param name="teamId">The new team.</param>
    /// <param name="referral">Where the player has found it.</param>
    /// <param name="team">What is known of it.</param>
    public void Begin(long teamId, Referral referral, SuggestedTeam? team = null)
    {
        if (!helper.Leave.IsRunning && !helper.Join.IsRunning) helper.Run(Change(teamId, referral, team));
    }

    private IEnumerator<Wait> Change(long teamId, Referral referral, SuggestedTeam? team)
    {
        var former = UserIdHelper.Instance.TeamId;
        helper.Leave.Begin();
        while (helper.Leave.IsRunning) yield return Wait.Frame;
        // who has lost the connection finds the old team again
        if (!helper.Session.IsAuthenticated) yield break;
        helper.Join.Begin(teamId, JoinType.Change, referral, team);
        while (helper.Join.IsRunning) yield return Wait.Frame;
        if (helper.Join.Refusal is SocialErrorNo.TeamFull or SocialErrorNo.LowLevel) helper.Join.Begin(former, JoinType.Change, Referral.JoinBack);
    }
}
