namespace Lumo.Tables;

/// <summary>A place where money can be paid.</summary>
public sealed record UChargeItem
{
    public int CId { get; init; }

    /// <summary>The price in yuan.</summary>
    public float Money { get; init; }

    /// <summary>What the player reads of it.</summary>
    public string Desc { get; init; } = "";

    /// <summary>1 where a gift is sold.</summary>
    public int IsGift { get; init; }
}

/// <summary>What everything costs, and what a payment brings: the file "UDatapayConfig" with its items and charge points.</summary>
public sealed class UPaymentConfig
{
    public const string CFG_NAME = "UDatapayConfig";

    private static readonly WorldValue<UPaymentConfig> _current = new(static () => JsonFile.Load(CFG_NAME, Parse, new UPaymentConfig(new File())));

    private readonly Dictionary<int, UChargeItem> _charges = [];
    private readonly Dictionary<int, UPayItem[]> _offers = [];

    private UPaymentConfig(File file)
    {
        // the offers take their prices from the charge points
        foreach (var charge in file.Charges) _charges[charge.CId] = charge;
        foreach (var item in file.Items)
            _offers[item.ItemId] = [.. item.Content.Split('|').Select(offer => UPayItem.Parse(offer, _charges)).OrderBy(static offer => offer.IsBuy).ThenBy(static offer => offer.Count)];
    }

    /// <summary>The one of this game. Nothing has a price when it can't be read.</summary>
    public static ref UPaymentConfig Current => ref _current.Value;

    /// <summary>The offers of each item, by reason and count.</summary>
    public IReadOnlyDictionary<int, UPayItem[]> Offers => _offers;

    /// <exception cref="TableFault">It is no such file.</exception>
    public static UPaymentConfig Parse(string text) => new(JsonFile.Read<File>(text));

    /// <summary>What a shop can't sell as it stands. The content build refuses it.</summary>
    public IEnumerable<string> FindFaults()
    {
        foreach (var (item, offers) in _offers)
            foreach (var offer in offers)
                if (!offer.IsWhole) yield return $"an offer of item {item} can't be read to its end, or names a charge point that isn't there";
                // the shop gives what is in its packs by itself
                else if (offer.GiveReward.Length > 0 && StoreEntry.Packs.Contains((SDKItemID)item)) yield return $"item {item} would be given twice";
        foreach (var pack in StoreEntry.Packs.Where(pack => GetPayConfigItem((int)pack, 1, UDealPayReason.购买, forceMath: false) == null)) yield return $"nobody can buy item {(int)pack}";
    }

    public UChargeItem? GetCharge(int chargeId) => _charges.GetValueOrDefault(chargeId);

    /// <summary>The offer that serves a wish: for so many at least. For more coins or diamonds than any offer has, the largest one does.</summary>
    /// <param name="forceMath">For just so many.</param>
    public UPayItem? GetPayConfigItem(int itemId, int count, UDealPayReason reason, bool forceMath)
    {
        var offers = _offers.GetValueOrDefault(itemId, []).Where(offer => offer.IsBuy == reason).ToList();
        return offers.Find(offer => forceMath ? offer.Count == count : offer.Count >= count)
            ?? (!forceMath && (SDKItemID)itemId is SDKItemID.Coins or SDKItemID.Diamonds ? offers.LastOrDefault() : null);
    }

    private sealed record File
    {
        public IReadOnlyList<Item> Items { get; init; } = [];
        public IReadOnlyList<UChargeItem> Charges { get; init; } = [];
    }

    private sealed record Item
    {
        public int ItemId { get; init; }

        /// <summary>Its offers, see <see cref="UPayItem"/>, with a "|" between them.</summary>
        public string Content { get; init; } = "";
    }
}
