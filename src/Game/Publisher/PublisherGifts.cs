using System.Text.Json;
using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Publisher;

/// <summary>What the publisher sends to the player without being asked. Whoever is connected to it hands each message over once.</summary>
public static class PublisherGifts
{
    private const int Add = 1;

    /// <summary>What a gift can be. Anything else would change what the player can't see.</summary>
    private static bool IsKnown(InventoryItemType item) => item is
        (>= InventoryItemType.Coins and <= InventoryItemType.DiscoBall) or InventoryItemType.Dice or InventoryItemType.Life or InventoryItemType.UnlimitedLife;

    /// <param name="data">Such as <c>{ "status": 1, "data": ["1_2_30"] }</c>: kind, item and number of each thing.</param>
    public static void GiveUserReward(string data)
    {
        List<(InventoryItemType Item, int Amount)> gifts = [.. Read(data)];
        if (gifts.Count == 0) return;
        Reward.Give(gifts, LivesGo.ToPlayer);
        ItemGetDialog.Show(gifts);
    }

    /// <param name="value">Such as "2_5": item and number. Who has less keeps it.</param>
    public static void ReduceUserItems(string value)
    {
        if (value.Split('_') is [var id, var count, ..] && Number(id) is var item && Number(count) is > 0 and var amount
            && ((SDKItemID)item).GetInventoryItemTypte() is var type && IsKnown(type))
            InventoryHelper.Instance.SpendItemIfPossible(type, amount, syncNow: true);
    }

    private static IEnumerable<(InventoryItemType, int)> Read(string data)
    {
        string[] entries;
        try
        {
            using var document = JsonDocument.Parse(data);
            if (document.RootElement.ValueKind != JsonValueKind.Object
                || !document.RootElement.TryGetProperty("status", out var status) || status.ToString() == "0"
                || !document.RootElement.TryGetProperty("data", out var list) || list.ValueKind != JsonValueKind.Array)
                yield break;
            entries = [.. list.EnumerateArray().Select(static entry => entry.ToString())];
        }
        catch (JsonException e)
        {
            LogManager.Warning(LogTags.Support, "A gift of the publisher can't be read. {0}", e.Message);
            yield break;
        }
        foreach (var entry in entries)
            if (entry.Split('_') is [var kind, var id, var count, ..] && Number(kind) == Add && Number(count) is > 0 and var amount
                && ((SDKItemID)Number(id)).GetInventoryItemTypte() is var item && IsKnown(item))
                yield return (item, amount);
    }

    private static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
