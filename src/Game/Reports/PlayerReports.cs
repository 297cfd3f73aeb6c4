using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Reports;

/// <summary>What the player wins, pays and chooses.</summary>
public static class PlayerReports
{
    /// <summary>The level that the player is busy with.</summary>
    private static int ActiveLevelNo => LevelBuilder.ActiveLevel?.LevelNo ?? Report.NextLevel;

    /// <summary>The player wanted to pay with coins.</summary>
    /// <param name="lifeRefillStatus">What the player was about to do without lives, or null.</param>
    public static Report Spending(string what, int coinsBefore, int price, bool success, string? lifeRefillStatus) =>
        Report.Of(success ? "SpendingSuccess" : "SpendingFail", price, what, level: ActiveLevelNo, data: Payload.Of(
            Payload.Session,
            ("hc_before_spending", Report.Text(coinsBefore)),
            ("max_level", Report.Text(Report.NextLevel)),
            ("if_life_refill", lifeRefillStatus ?? ""),
            Payload.Inventory()));

    /// <summary>The player looks at what coins cost.</summary>
    /// <param name="reason">What the player has too few coins for, or "Store" for a look around.</param>
    /// <param name="lifeRefillStatus">What the player was about to do without lives, or null.</param>
    public static Report BuyCoinsPopupOpened(string reason, string? lifeRefillStatus = null) =>
        Report.Of("BuyCoinsPopupOpened", InventoryHelper.Instance.CachedCoin, more: reason, level: ActiveLevelNo, data: Payload.InLevel(
            ("max_level", Report.Text(Report.NextLevel)), ("if_life_refill", lifeRefillStatus ?? ""), Payload.Inventory()));

    public static Report LumoChest(Goods rewards) =>
        Report.Of("LumoChest", data: Payload.Of(Payload.Gifts(rewards), Payload.Inventory()));

    public static Report StarChest(Goods rewards) =>
        Report.Of("StarChest", data: Payload.Of(Payload.GiftsWithRefill(rewards), Payload.Inventory()));

    public static Report DailyBonusClaim(InventoryItemType item, int amount) => Report.Of("DailyBonusClaim", more: item.ToString(), data: Payload.Of(
        Payload.Gifts([(item, amount)], ("life", item == InventoryItemType.Life ? amount : 0)), Payload.Inventory()));

    public static Report ChangeName(string before, string now) => Report.Of("ChangeName", data: Payload.Of(("old_name", before), ("new_name", now)));

    public static Report MusicStatusChanged(bool isOn) => Report.Of("MusicStatusChanged", how: isOn ? "1" : "0");
    public static Report SoundStatusChanged(bool isOn) => Report.Of("SoundStatusChanged", how: isOn ? "1" : "0");

    /// <summary>The player has looked at the places of the game.</summary>
    /// <param name="hasScrolled">Also at others than the one where the player is.</param>
    public static Report EpisodeNavigationClose(bool hasScrolled) => Report.Of("EpisodeNavigationClose", hasScrolled ? 1 : 0);

    /// <summary>The player has logged in where friends are.</summary>
    /// <param name="levelBefore">The level that the player had come to before that; an account that takes over has its own.</param>
    /// <param name="referrer">Where the player has chosen to.</param>
    public static Report FacebookConnect(int levelBefore, string userBefore, string referrer) =>
        Report.Of("FacebookConnect", levelBefore, UserIdHelper.Instance.FacebookId, userBefore, Payload.Of(("max_level_after", Report.NextLevel), ("connect_from", referrer)));

    /// <summary>The player has logged out there.</summary>
    /// <param name="friend">Who the player was among the friends.</param>
    public static Report FacebookDisconnect(int levelBefore, string friend, string userBefore) =>
        Report.Of("FacebookDisconnect", levelBefore, friend, userBefore, Payload.Of(("max_level_after", Report.NextLevel), ("discon_type", "UserDisconnect")));

    /// <summary>The player was asked to agree that data about them is used.</summary>
    /// <param name="isAccepted">The player has, and has not only looked closer.</param>
    public static Report ConsentPopup(bool isAccepted) => Report.Of("ConsentPopup", isAccepted ? 1 : 0);

    /// <summary>The cloud of the device keeps the player's account.</summary>
    public static Report CloudBackup() => Report.Of("CloudBackup");

    /// <summary>The player has written to those who help.</summary>
    public static Report SupportSend() => Report.Of("SupportSend");

    /// <summary>The player gets another variant of the game.</summary>
    public static Report ABTestEnter(string test, string variant) => Report.Of("ABTestEnter", how: test, more: variant);

    /// <param name="hack">What the player had when a trick with the lives' clock was found.</param>
    /// <param name="restored">The backend's state has replaced it.</param>
    public static Report LifeHackRestore(LifeHackData hack, bool restored) => Report.Of("LifeHackRestore", hack.Level, restored ? "1" : "0", data: Payload.Of(
        ("hacked_cl_stage", hack.Stage),
        ("hacked_inventory", Payload.Count(hack.AmountOf, hack.AmountOf(InventoryItemType.Life), unlimitedLivesMinutes: 0)),
        Payload.Inventory()));
}
