using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>What the rows of a ranking show beside rank, name and score.</summary>
public sealed class RankingColumns
{
    public RankingColumns() => Row = new Template("RankingRow", () =>
    {
        var row = RankingRowView.Build(this).Object;
        if (IsOnMap) row.AnswerOnMap();
        return row;
    });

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

    /// <summary>What a tap on a row offers; otherwise a look at its team.</summary>
    public RowAction? Action { get; init; }

    /// <summary>The ranking is no part of a dialog.</summary>
    public bool IsOnMap { get; init; }

    internal Template Row { get; }
}
