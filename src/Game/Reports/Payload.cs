using System.Text.Json.Nodes;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Reports;

/// <summary>What reports carry along. Others read the names of the fields and their order.</summary>
internal static class Payload
{
    /// <summary>Who comes back after so many seconds begins anew.</summary>
    private const float SecondsToNewSession = 600;

    private static readonly WorldValue<string> _sessionId = new(NewId);
    private static readonly WorldValue<float> _left = new();

    public static int Online => Neighbours.Backend.IsThereConnection ? 1 : 0;

    /// <summary>A random name of the time that the player spends with the game.</summary>
    public static (string Key, JsonNode? Value) Session => ("game_session_id", _sessionId.Value);

    /// <summary>The player has left the game for a while, or is back.</summary>
    public static void Paused(bool away)
    {
        if (away) _left.Value = Time.Running;
        else if (Time.Running - _left.Value > SecondsToNewSession) _sessionId.Value = NewId();
    }

    /// <summary>What belongs to every report, and more.</summary>
    public static JsonObject Of(params ReadOnlySpan<(string Key, JsonNode? Value)> fields)
    {
        var league = ChampionsLeagueHelper.Instance;
        var isInLeague = league.IsInChampionsLeague;
        var data = new JsonObject
        {
            // a number for advertisers, which only phones have
            ["aid"] = "",
            ["device_id"] = UserIdHelper.RunId,
            ["app_version"] = Report.Text(GameVersionManager.Version),
            ["cl_stage"] = isInLeague ? league.LevelNo : 0,
            ["cl_id"] = isInLeague ? league.LeagueId : 0,
            ["online"] = Online,
        };
        foreach (var (key, value) in fields) data[key] = value;
        return data;
    }

    /// <summary>The same for what happens in a level.</summary>
    public static JsonObject InLevel(params ReadOnlySpan<(string Key, JsonNode? Value)> fields) =>
        Of([Session, ("gameplay_id", LevelBuilder.ActiveLevel?.GameId ?? ""), .. fields]);

    /// <summary>What the player owns.</summary>
    public static (string Key, JsonNode? Value) Inventory()
    {
        var lives = LifeStatusHelper.Instance;
        return ("inventory", Count(InventoryHelper.Instance.GetItemAmount, lives.CurrentLifeData().LivesCount, lives.GetUnlimitedLifeTime() / 60));
    }

    /// <summary>What the player owns, for those who want to know only about coins.</summary>
    public static (string Key, JsonNode? Value) Coins(int more = 0) => ("inventory", new JsonObject { ["HC"] = InventoryHelper.Instance.CachedCoin + more });

    public static JsonObject Count(Func<InventoryItemType, int> amountOf, int lives, int unlimitedLivesMinutes)
    {
        var inventory = new JsonObject
        {
            ["HC"] = amountOf(InventoryItemType.Coins),
            ["number_of_lives"] = lives,
            ["unlimited_lives_min"] = unlimitedLivesMinutes,
        };
        foreach (var booster in BoosterKind.All) inventory[KeyOf(booster)] = amountOf(booster.Item);
        return inventory;
    }

    /// <param name="lives">The field for lives and what to say there, for reports that have one.</param>
    public static (string Key, JsonNode? Value) Gifts(IEnumerable<(InventoryItemType Item, int Amount)> rewards, (string Key, int Count)? lives = null)
    {
        var amounts = rewards.ToLookup(static reward => reward.Item, static reward => reward.Amount);
        var gifts = new JsonObject { ["coin"] = amounts[InventoryItemType.Coins].Sum() };
        foreach (var booster in BoosterKind.All) gifts[KeyOf(booster)] = amounts[booster.Item].Sum();
        if (lives is var (field, count)) gifts[field] = count;
        return ("gifts", gifts);
    }

    /// <summary>The same where lives make them full, however many there were.</summary>
    public static (string Key, JsonNode? Value) GiftsWithRefill(IReadOnlyList<(InventoryItemType Item, int Amount)> rewards) =>
        Gifts(rewards, ("life_refill", rewards.Any(static reward => reward.Item == InventoryItemType.Life) ? 1 : 0));

    private static string KeyOf(BoosterKind booster) => booster.Item.ToString().ToLowerInvariant();

    private static string NewId() => Guid.NewGuid().ToString();
}
