using Lumo.Game.Data;
using Lumo.Game.Publisher;
using Lumo.Game.Reports;

namespace Lumo.Game.Store;

/// <summary>
/// Decides how a purchase is paid, by the table of prices: with materials, coins or diamonds that the player has, or with money.
/// Coins that are missing can be bought first, once in each purchase.
/// </summary>
public static class UPay
{
    /// <summary>While it is false somebody pays, and nothing else can be bought.</summary>
    public static bool IsCanPay => UPayment.IsCanPay;

    public static UPayItem? GetPayConfigItem(int itemId, int count, UDealPayReason reason = UDealPayReason.购买, bool forceMath = false) =>
        UPaymentConfig.Current.GetPayConfigItem(itemId, count, reason, forceMath);

    /// <param name="itemId">See <see cref="SDKItemID"/>.</param>
    /// <param name="ended">Told once how it went.</param>
    /// <param name="page">Where the player buys it.</param>
    public static void Buy(int itemId, int count, Action<UPayResult> ended, LogPage page = LogPage.None, bool callChargeWhenCoinOrDiamondNotEnough = true)
    {
        if (!IsCanPay)
        {
            ended(new(UPayResultCode.计费中, $"当前有其他计费点正在调用中，调用的计费点为：{UPayment.CurChargeId}"));
            return;
        }
        // what can't be read to its end costs nothing, and must not be given away
        if (GetPayConfigItem(itemId, count) is { IsWhole: true } offer)
            DealPay(new Purchase(itemId, offer, page, ended), callChargeWhenCoinOrDiamondNotEnough);
        else ended(new(UPayResultCode.配置未找到, $"未找到购买{NameOf(itemId)}x{count}个的价格配置信息"));
    }

    /// <summary>Gives what a payment brings beside the thing itself.</summary>
    internal static void GiveReward(UPayItem offer)
    {
        foreach (var reward in offer.GetRewards() ?? [])
            switch (reward.Type)
            {
                case UPayRewardType.添加物品:
                    Change(reward.ItemId, reward.Count);
                    break;
                case UPayRewardType.保存键值:
                    UPlayerUtils.Save(reward.Key, reward.Value);
                    break;
            }
    }

    private static void DealPay(Purchase purchase, bool mayTopUp)
    {
        var offer = purchase.Offer;
        if (offer.PriceInFragments.Count > 0 && offer.PriceInFragments.All(static material => Held(material.ItemId) >= material.Count))
        {
            foreach (var (item, count) in offer.PriceInFragments) Change(item, -count);
            Deliver(purchase, $"成功使用材料:[{Names(offer)}]", 0, UPayType.材料);
            return;
        }
        var (currency, price, type) = offer.PriceInCoin > 0 ? (SDKItemID.Coins, offer.PriceInCoin, UPayType.金币) : (SDKItemID.Diamonds, offer.PriceInDiamond, UPayType.钻石);
        if (price > 0 && Change((int)currency, -price))
        {
            EventSender.Listener?.Hear(PublisherLogs.Consume(price, (SDKItemID)purchase.ItemId, purchase.Page, currency));
            Deliver(purchase, $"消耗{type} * {price}", price, type);
        }
        else if (offer.PriceInRMB > 0) Charge(purchase);
        else if (price > 0 && mayTopUp) TopUp(purchase, (int)currency, offer.PriceInLess >= 1 ? offer.PriceInLess : price - Held((int)currency));
        else if (price > 0)
        {
            purchase.Ended(new(currency == SDKItemID.Coins ? UPayResultCode.金币不足 : UPayResultCode.钻石不足,
                $"当前{type}数量={Held((int)currency)},购买{NameOf(purchase.ItemId)}需要{price}个{type}", price));
        }
        else if (offer.PriceInFragments.Count > 0) purchase.Ended(new(UPayResultCode.计费失败, $"材料不足:[{Names(offer)}]", 0, UPayType.材料));
        else Deliver(purchase, "免费购买", 0, UPayType.无);
    }

    private static void Charge(Purchase purchase)
    {
        var id = purchase.Offer.ChargeId;
        UPayment.StartBuyCharge(purchase.Offer, purchase.ItemId, purchase.Page, paid => purchase.Ended(new(paid ? UPayResultCode.计费成功 : UPayResultCode.计费失败,
            $"计费点{id}支付{(paid ? "成功" : "失败")}", id, UPayType.计费点)));
    }

    /// <summary>Buys currency, and then the thing with it.</summary>
    private static void TopUp(Purchase purchase, int currency, int amount)
    {
        var failure = currency == (int)SDKItemID.Coins ? UPayResultCode.金币不足 : UPayResultCode.钻石不足;
        if (GetPayConfigItem(currency, amount) is not { IsWhole: true, ChargeId: > 0 } offer)
        {
            purchase.Ended(new(failure, "", amount));
            return;
        }
        UPayment.StartBuyCharge(offer, currency, purchase.Page, paid =>
        {
            if (paid) DealPay(purchase, mayTopUp: false);
            else purchase.Ended(new(failure, $"计费点{offer.ChargeId}支付失败", offer.ChargeId, UPayType.计费点));
        });
    }

    private static void Deliver(Purchase purchase, string message, int amount, UPayType type)
    {
        GiveReward(purchase.Offer);
        purchase.Ended(new(UPayResultCode.计费成功, message, amount, type));
    }

    private static int Held(int item) => InventoryHelper.Instance.GetItemAmount(((SDKItemID)item).GetInventoryItemTypte());

    /// <summary>False when there is less than what is to be taken.</summary>
    private static bool Change(int item, int by)
    {
        var type = ((SDKItemID)item).GetInventoryItemTypte();
        if (type == InventoryItemType.None) return false;
        if (by < 0) return InventoryHelper.Instance.SpendItemIfPossible(type, -by, syncNow: true);
        InventoryHelper.Instance.AddItemAmount(type, by, syncNow: true);
        return true;
    }

    private static string NameOf(int item) => $"{item}  的名称";

    private static string Names(UPayItem offer) =>
        string.Join(',', offer.PriceInFragments.Select(static material => $"{NameOf(material.ItemId)} * {material.Count}"));

    private sealed record Purchase(int ItemId, UPayItem Offer, LogPage Page, Action<UPayResult> Ended);
}
