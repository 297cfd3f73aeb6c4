using Lumo.Game.Social;

namespace Lumo.Game.Events;

/// <summary>What the rows of a ranking show beside rank, name and score.</summary>
public sealed class RankingColumns
{
    public RankingColumns() => Row = new Template("RankingRow", () => RankingRowView.Build(this).Object);

    public bool HasBadges { get; init; }
    public bool HasRewards { get; init; }

    /// <summary>Ranks that get coins; see <see cref="RewardIcon"/>.</summary>
    public int CoinRanks { get; init; } = 3;

    /// <summary>Writes coins with a blank before the last three digits.</summary>
    public bool SeparatesCoins { get; init; }

    /// <summary>What is counted.</summary>
    public Picture ScorePicture { get; init; } = Art.Ui.Star;

    /// <summary>What the player comes from when a row leads to a team.</summary>
    public Referral Referral { get; init; }

    internal Template Row { get; }
}
