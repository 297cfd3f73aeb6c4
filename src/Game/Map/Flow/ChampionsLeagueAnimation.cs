using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>Invites the player to the champions league, and tells how it has ended.</summary>
public sealed class ChampionsLeagueAnimation : EventAnimation
{
    protected override Action? FindNews()
    {
        var league = ChampionsLeagueHelper.Instance;
        if (league.CanJoinChampionsLeague) return CLEnterenceDialog.Show;
        return league.CanClaimRewards && Neighbours.Backend.IsThereConnection ? CLRewardsDialog.Show : null;
    }
}
