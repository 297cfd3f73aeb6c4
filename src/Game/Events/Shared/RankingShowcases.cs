using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The pieces that the dialogs of events share, with made-up rankings.</summary>
internal static class RankingShowcases
{
    private static readonly string?[] _teams = ["Lantern Keepers", null, "夜空守望者联盟", "The Comet Club!", "Owls"];

    private static readonly string?[] _badges = ["Sun", null, "Lantern", "Dragon", "Mirelle"];

    private static readonly InventoryItemType[] _things =
        [InventoryItemType.Hammer, InventoryItemType.BoxingGlove, InventoryItemType.Coins, InventoryItemType.Dice, InventoryItemType.Rocket];

    /// <summary>A ranking as it can come from the backend, with good and bad names.</summary>
    internal static IReadOnlyList<RankingRow> Rows(int count, int own) =>
    [
        .. Enumerable.Range(1, count).Select(rank => new RankingRow(rank, MadeUpEvents.Names[rank % MadeUpEvents.Names.Length], 12 * (count - rank) + 7)
        {
            IsOwn = rank == own,
            Remark = _teams[rank % _teams.Length],
            Badge = _badges[rank % _badges.Length],
            Reward = rank switch
            {
                <= 3 => new RankReward(InventoryItemType.Coins, 6000 / rank, rank),
                <= 20 => new RankReward(_things[rank % _things.Length], 25 / rank, rank),
                _ => null,
            },
        }),
    ];

    [Showcase("Ranking")]
    private static void Ranking()
    {
        DialogShowcases.BuildScene();
        DialogManager.Instance.ShowDialog(new Template("Ranking", static () =>
        {
            var dialog = new GenericMessageDialog();
            var room = new TallDialog(dialog, EventBanner.Height);
            var list = RankingList.Build(room, new RankingColumns { HasBadges = true, HasRewards = true });
            list.Show(Rows(100, own: 42));
            var banner = EventBanner.Build(room, Art.Ui.StarTournament, Term.StarTournamentMessage, static () => 90061);
            return room.Build(Term.StarTournament, banner, list.Object);
        }));
    }

    [Showcase("RankingWithResult")]
    private static void Result()
    {
        DialogShowcases.BuildScene();
        DialogManager.Instance.ShowDialog(new Template("RankingWithResult", static () =>
        {
            var dialog = new GenericMessageDialog();
            var room = new TallDialog(dialog, ResultPanel.Height, foot: 1.4f);
            var list = RankingList.Build(room, new RankingColumns { HasRewards = true });
            list.Show(Rows(30, own: 2));
            var result = ResultPanel.Build(room, Term.YourRank);
            result.Show(2, new RankReward(InventoryItemType.Coins, 3000, 2));
            return room.Build(Term.StarTournament, result.Object, list.Object, PushButton.Build(Term.Claim, ButtonLook.Mint, room.Foot, 3.6f, dialog.Close));
        }));
    }
}
