using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>Gives and takes what a player can own.</summary>
internal static class PlayerPage
{
    private const int CoinsAtOnce = 100, BoostersAtOnce = 10;

    private static LifeStatusHelper Lives => LifeStatusHelper.Instance;

    public static Page Create(Bench bench)
    {
        return new Page(Localization.Get(Term.WorkbenchPlayer), () =>
        [
            Amount(Term.Life, static () => Lives.CurrentLifeData().LivesCount, static by =>
            {
                if (by > 0) Lives.IncreaseLife(syncNow: true);
                else Lives.UseLife();
            }),
            Amount(Term.WorkbenchUnlimited, static () => (Lives.GetUnlimitedLifeTime() + 3599) / 3600, static by =>
            {
                if (by > 0) Lives.AddUnlimitedLife(1);
                else Lives.UpdateUnlimitedLifeFromBackend(0, nonSynced: true);
            }),
            Amount(Term.WorkbenchInboxLife, static () => InboxDAO.Instance.GetCount(), ChangeInbox),
            Item(Term.Coins, InventoryItemType.Coins, CoinsAtOnce),
            Item(Term.WorkbenchStars, InventoryItemType.Stars, 1),
            .. BoosterKind.All.Select(booster => Item(booster.Name, booster.Item, BoostersAtOnce)),
            Id(Term.WorkbenchAccount, static () => UserIdHelper.Instance.UserId.ToString()),
            Id(Term.WorkbenchDevice, static () => UserIdHelper.Instance.DeviceId),
            new Line(Localization.Get(Term.WorkbenchForgetCloud), () =>
            {
                bench.InGame(CloudService.ClearCloudData);
                UPanelManager.ShowTips(Term.WorkbenchDone);
            }),
        ]);

        // a tap copies it, for whoever asks a server about this player
        Line Id(string term, Func<string> read) => new(Localization.Get(term), () =>
        {
            World.Current.Input.Copy(bench.Ask(read));
            UPanelManager.ShowTips(Term.WorkbenchDone);
        })
        {
            Value = () => bench.Ask(read),
        };

        Line Item(string term, InventoryItemType item, int atOnce) => Amount(term, () => InventoryHelper.Instance.GetItemAmount(item), by =>
        {
            InventoryHelper.Instance.SetItemAmount(item, Math.Max(0, InventoryHelper.Instance.GetItemAmount(item) + by * atOnce), notSynced: true, syncNow: true);
            BoosterManager.Instance?.UpdateBoosterCounts();
        });

        Line Amount(string term, Func<int> read, Action<int> change) => new(Localization.Get(term))
        {
            Value = () => bench.Ask(() => read().ToString()),
            Change = by => bench.InGame(() => change(by)),
        };
    }

    private static void ChangeInbox(int by)
    {
        var inbox = InboxDAO.Instance;
        if (by < 0) inbox.RemoveEntry(inbox.GetAllEntries() is [.., var last] ? last.Id : 0);
        else inbox.AddEntry("Hodge Bear", "NoId", Time.UtcNow.Ticks / TimeSpan.TicksPerSecond + inbox.GetCount(), InboxType.Gift);
    }
}
