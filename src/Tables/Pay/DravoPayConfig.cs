using System.Text.Json;

namespace Lumo.Tables;

/// <summary>The shops that take money for charge points.</summary>
public enum EnumChargeType { GooglePlay, MI, OPPO, HUAWEI, SAMSUNG, VIVO }

/// <summary>A charge point as the shops know it: each has its own name and price for it.</summary>
public sealed record PayItem
{
    public int ChargeId { get; init; }

    /// <summary>1 for what is paid every month.</summary>
    public int IsMonthly { get; init; }

    /// <summary>What the player reads of it.</summary>
    public string DisplayName { get; init; } = "";
    public string GpName { get; init; } = "";
    public float GpPrice { get; init; }
    public string MiName { get; init; } = "";
    public float MiPrice { get; init; }
    public string IosName { get; init; } = "";
    public float IosPrice { get; init; }
}

/// <summary>What a shop sells at a charge point.</summary>
/// <param name="ChargeIndex">The charge point.</param>
/// <param name="ChargeAmount">The price there.</param>
/// <param name="ChargeName">What the shop calls it.</param>
/// <param name="ChargeDesc">What the player reads of it.</param>
/// <param name="IsMonth">It is paid every month.</param>
/// <param name="Type">The shop.</param>
public sealed record ZV_ChargeItem(int ChargeIndex, float ChargeAmount, string ChargeName, string ChargeDesc, bool IsMonth, EnumChargeType Type)
{
    /// <summary>How the services of the shops are asked for it.</summary>
    public string GetPayData() => JsonSerializer.Serialize(new
    {
        cId = ChargeIndex.ToString(),
        month = IsMonth ? 1 : 0,
        type = Type == EnumChargeType.GooglePlay ? "gp" : Type.ToString().ToLowerInvariant(),
        code = ChargeName,
        price = ChargeAmount.ToString("G7"),
        name = ChargeDesc,
    });
}

/// <summary>All charge points of the shop that this game is sold in: the file "dravopayconfig".</summary>
public sealed class DravoPayConfig
{
    public const string FileName = "dravopayconfig";

    private static readonly WorldValue<DravoPayConfig> _current = new(static () => JsonFile.Load(FileName, Parse, new DravoPayConfig(default, [])));

    /// <summary>The shop's own list, where it has one.</summary>
    private static readonly WorldValue<ZV_ChargeConfig?> _list = new(static () =>
        Current.ListFile is { } file ? JsonFile.Load<ZV_ChargeConfig?>(file, static text => ZV_ChargeConfig.Parse(Current._type, text), null) : null);

    private readonly EnumChargeType _type;

    private DravoPayConfig(EnumChargeType type, IReadOnlyList<PayItem> items) => (_type, Items) = (type, items);

    /// <summary>The one of this game. Nothing can be paid when it can't be read.</summary>
    public static DravoPayConfig Current => _current.Value;

    public IReadOnlyList<PayItem> Items { get; }

    /// <summary>Where the shop's own list stands; null for a shop that has its columns here.</summary>
    public string? ListFile => ZV_ChargeConfig.Shops.Values.Contains(_type) ? ZV_ChargeConfig.FileOf(_type) : null;

    /// <exception cref="TableFault">It is no such file.</exception>
    public static DravoPayConfig Parse(string text)
    {
        var file = JsonFile.Read<File>(text);
        return Enum.TryParse<EnumChargeType>(file.PayType, out var type) ? new(type, file.Items) : throw new TableFault(0, $"there is no shop \"{file.PayType}\"");
    }

    /// <summary>The price in dollars, which players see; 0 for an unknown charge point.</summary>
    public float GetGPChargePrice(int chargeId) => Items.FirstOrDefault(item => item.ChargeId == chargeId)?.GpPrice ?? 0;

    /// <summary>Null for a charge point that this shop doesn't have.</summary>
    /// <param name="country">The player's, such as "TH". Not every shop asks for it.</param>
    public ZV_ChargeItem? GetPayItem(int chargeIndex, string country)
    {
        if (ListFile != null) return _list.Value?.FindByChargeIndex(country, chargeIndex);
        if (Items.LastOrDefault(item => item.ChargeId == chargeIndex && (item.GpName.Length > 0 || item.IosName.Length > 0)) is not { } row) return null;
        var (name, price) = OfferOf(row);
        return new ZV_ChargeItem(row.ChargeId, price, name, row.DisplayName, row.IsMonthly == 1, _type);
    }

    /// <summary>What whoever pays would stumble over. The content build refuses it.</summary>
    public IEnumerable<string> FindFaults()
    {
        for (var i = 0; i < Items.Count; i++)
        {
            var (item, place) = (Items[i], $"row {i + 1}: ");
            var (name, price) = OfferOf(item);
            if (item.ChargeId < 1) yield return place + "a charge point has a number from 1 on";
            if (Items.Take(i).Any(other => other.ChargeId == item.ChargeId)) yield return place + $"the charge point {item.ChargeId} stands above already";
            if (price <= 0) yield return place + "it has no price";
            if (name.Length == 0) yield return place + "the shop has no name for it";
            if (item.DisplayName.Length == 0) yield return place + "the player has nothing to read of it";
        }
    }

    private (string Name, float Price) OfferOf(PayItem item) => _type == EnumChargeType.MI ? (item.MiName, item.MiPrice) : (item.GpName, item.GpPrice);

    private sealed record File
    {
        public string PayType { get; init; } = "";
        public IReadOnlyList<PayItem> Items { get; init; } = [];
    }
}
