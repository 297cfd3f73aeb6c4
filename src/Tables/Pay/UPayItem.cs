using System.Globalization;

namespace Lumo.Tables;

/// <summary>What a purchase is for. The numbers stand in the table.</summary>
public enum UDealPayReason { 升级, 购买, 一键满级 }

/// <summary>What becomes of a thing that a payment brings.</summary>
public enum UPayRewardType { 添加物品 = 1, 升级物品, 保存键值 }

/// <summary>A thing that a payment brings.</summary>
/// <param name="ItemId">See <see cref="SDKItemID"/>.</param>
/// <param name="Key">Of a value that is kept.</param>
/// <param name="Value">That value.</param>
public sealed record UPayRewardInfo(UPayRewardType Type, int ItemId, int Count, string Key, string Value);

/// <summary>
/// One way to pay for a thing: with materials, coins or diamonds that the player has, or at a charge point. In the table its
/// parts follow each other with a "_" between them: reason, count, coins, diamonds, materials, a part that nobody reads, how much
/// currency to top up at once, charge point, rewards, and perhaps a number.
/// </summary>
public sealed class UPayItem
{
    private const int LeastParts = 9, NoNumber = -2;

    private UPayItem() { }

    public int Id { get; private set; } = NoNumber;
    public UDealPayReason IsBuy { get; private set; }
    public int Count { get; private set; }
    public int PriceInCoin { get; private set; }
    public int PriceInDiamond { get; private set; }
    public IReadOnlyList<(int ItemId, int Count)> PriceInFragments { get; private set; } = [];

    /// <summary>-1 without a charge point.</summary>
    public float PriceInRMB { get; private set; }

    /// <summary>Coins or diamonds to top up when some are missing; 0 for just those.</summary>
    public int PriceInLess { get; private set; }

    public int ChargeId { get; private set; }

    /// <summary>"1$2$100$$" gives 100 coins; several stand with a "*" between them.</summary>
    public string GiveReward { get; private set; } = "";

    /// <summary>False when a part of it can't be read. It costs nothing then, and must not be sold.</summary>
    public bool IsWhole { get; private set; }

    public static UPayItem Parse(string text, IReadOnlyDictionary<int, UChargeItem> charges)
    {
        var offer = new UPayItem();
        offer.IsWhole = offer.Read(text.Split('_'), charges) && offer.GetRewards() != null;
        return offer;
    }

    /// <summary>Null when one of them can't be read.</summary>
    public IReadOnlyList<UPayRewardInfo>? GetRewards()
    {
        List<UPayRewardInfo> rewards = [];
        foreach (var entry in GiveReward.Split('*', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split('$') is not [var type, var item, var count, var key, var value, ..] || !Number(type, out var kind) || !Number(item, out var id) || !Number(count, out var amount))
                return null;
            rewards.Add(new((UPayRewardType)kind, id, amount, key, value));
        }
        return rewards;
    }

    private static bool Number(string text, out int number) => int.TryParse(text, NumberStyles.AllowLeadingSign, null, out number);

    /// <summary>What comes before a part that can't be read is taken all the same.</summary>
    private bool Read(string[] parts, IReadOnlyDictionary<int, UChargeItem> charges)
    {
        var hasAll = Take(0, number => IsBuy = (UDealPayReason)number)
            && Take(1, number => Count = number)
            && Take(2, number => PriceInCoin = number)
            && Take(3, number => PriceInDiamond = number)
            && parts.Length > 4 && ReadMaterials(parts[4])
            && Take(6, number => PriceInLess = number)
            && Take(7, number => ChargeId = number)
            && parts.Length >= LeastParts;
        if (!hasAll) return false;
        GiveReward = parts[8];
        var charge = charges.GetValueOrDefault(ChargeId);
        PriceInRMB = ChargeId > 0 ? charge?.Money ?? 0 : -1;
        if (ChargeId > 0 && charge == null) return false;
        if (parts.Length > LeastParts && !Take(9, number => Id = number)) Id = 0;
        return true;

        bool Take(int place, Action<int> take)
        {
            if (place >= parts.Length || !Number(parts[place], out var number)) return false;
            take(number);
            return true;
        }
    }

    private bool ReadMaterials(string text)
    {
        List<(int, int)> materials = [];
        foreach (var entry in text.Split('#'))
        {
            if (entry.Split('*') is not [var item, var count, ..]) continue;
            if (!Number(item, out var id) || !Number(count, out var amount)) return false;
            materials.Add((id, amount));
        }
        PriceInFragments = materials;
        return true;
    }
}
