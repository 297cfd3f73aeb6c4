using System.Text.Json;
using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Publisher;

/// <summary>What the publisher sends to the player without being asked.</summary>
public static class PublisherGifts
{
    private const int Add = 1;

    /// <param name="data">Such as <c>{ "status": 1, "data": ["1_2_30"] }</c>: kind, item and number of each thing.</param>
    public static void GiveUserReward(string data)
    {
        var gifts = Read(data);
        if (gifts.Count == 0) return;
        Reward.Give(gifts, LivesGo.ToPlayer);
        ItemGetDialog.Show(gifts);
    }

    /// <param name="value">Such as "2_5": item and number. Who has less keeps it.</param>
    public static void ReduceUserItems(string value)
    {
        if (value.Split('_') is [var id, var count, ..] && Find(id, count) is var (item, amount))
            InventoryHelper.Instance.SpendItemIfPossible(item, amount, syncNow: true);
    }

    private static List<(InventoryItemType Item, int Amount)> Read(string data)
    {
        try
        {
            using var document = JsonDocument.Parse(data);
            var message = document.RootElement;
            if (!message.TryGetProperty("status", out var status) || status.ToString() == "0" || !message.TryGetProperty("data", out var entries)) return [];
            return [.. entries.EnumerateArray().Select(static entry => ReadGift(entry.ToString())).OfType<(InventoryItemType, int)>()];
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            LogManager.Warning(LogTags.Support, "A gift of the publisher can't be read. {0}", e.Message);
            return [];
        }
    }

    private static (InventoryItemType Item, int Amount)? ReadGift(string entry) =>
        entry.Split('_') is [var kind, var id, var count, ..] && kind.ToNumber<int>() == Add ? Find(id, count) : null;

    /// <summary>Null for what can't be given or taken: anything else would change what the player can't see.</summary>
    private static (InventoryItemType Item, int Amount)? Find(string id, string count)
    {
        var (item, amount) = (((SDKItemID)id.ToNumber<int>()).GetInventoryItemTypte(), count.ToNumber<int>());
        var isKnown = item is (>= InventoryItemType.Coins and <= InventoryItemType.DiscoBall) or InventoryItemType.Dice or InventoryItemType.Life or InventoryItemType.UnlimitedLife;
        return isKnown && amount > 0 ? (item, amount) : null;
    }
}
