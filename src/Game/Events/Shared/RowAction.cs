using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>What the player can do with rows of a ranking.</summary>
/// <param name="Term">Id of its name.</param>
/// <param name="IsHarsh">It takes something away, and is red.</param>
/// <param name="IsFor">Tells the rows that it is for.</param>
/// <param name="Act">Does it.</param>
public sealed record RowAction(string Term, bool IsHarsh, Predicate<RankingRow> IsFor, Action<RankingRow> Act)
{
    /// <summary>Leads to the team that the row names.</summary>
    /// <param name="referral">Where the player finds the team.</param>
    public static RowAction ViewTeam(Referral referral) => new(Game.Term.View, false,
        static row => row.TeamId > 0 && Neighbours.Backend.IsThereConnection, row => Neighbours.Teams.Show(row.TeamId, referral));
}
