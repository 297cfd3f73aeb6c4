using System.Globalization;
using System.Text.Json;

namespace Lumo.Tables;

/// <summary>A place where money can be paid.</summary>
/// <param name="CId">Its number.</param>
/// <param name="Money">The price in yuan.</param>
/// <param name="Desc">What the player reads of it.</param>
/// <param name="IsGift">It sells a gift.</param>
public sealed record UChargeItem(int CId, float Money, string Desc, bool IsGift);

/// <summary>What everything costs, and what a payment brings: the file "UDatapayConfig" with its items and charge points.</summary>
public sealed class UPaymentConfig
{
    public const string CFG_NAME = "UDatapayConfig";

    private static readonly WorldValue<UPaymentConfig?> _current = new();

    private readonly Dictionary<int, UChargeItem> _charges = [];
    private readonly Dictionary<int, UPayItem[]> _offers = [];

    private UPaymentConfig() { }

    /// <summary>The one of this game. Nothing has a price when it can't be read.</summary>
    public static UPaymentConfig Current
    {
        get => _current.Value ??= Load();
        set => _current.Value = value;
    }

    /// <summary>The offers of each item, by reason and count.</summary>
    public IReadOnlyDictionary<int, UPayItem[]> Offers => _offers;

    /// <exception cref="TableFault">It is no such file, or a number in it is none.</exception>
    public static UPaymentConfig Parse(string text)
    {
        var config = new UPaymentConfig();
        try
        {
            using var document = JsonDocument.Parse(text);
            if (document.RootElement.ValueKind != JsonValueKind.Object) throw new TableFault(0, "it is an object with \"items\" and \"charges\"");
            // the offers take their prices from the charge points
            foreach (var (row, number) in Rows(document.RootElement, "charges"))
            {
                var charge = new UChargeItem((int)Number(row, "cId", number), (float)Number(row, "money", number), Words(row, "desc"), Number(row, "isGift", number) > 0);
                config._charges[charge.CId] = charge;
            }
            foreach (var (row, number) in Rows(document.RootElement, "items"))
                config._offers[(int)Number(row, "itemId", number)] =
                    [.. Words(row, "content").Split('|').Select(offer => UPayItem.Parse(offer, config._charges)).OrderBy(static offer => offer.IsBuy).ThenBy(static offer => offer.Count)];
        }
        catch (JsonException fault)
        {
            throw new TableFault(0, $"line {fault.LineNumber + 1} is not well-formed JSON: {fault.Message}");
        }
        return config;
    }

    /// <summary>What a shop can't sell as it stands. The content build refuses it.</summary>
    public IEnumerable<string> FindFaults()
    {
        foreach (var (item, offers) in _offers)
            foreach (var offer in offers)
                if (!offer.IsWhole) yield return $"an offer of item {item} can't be read to its end, or names a charge point that isn't there";
                else if (offer.GetRewards() == null) yield return $"the rewards of item {item} can't be read";
                // the shop gives what is in its packs by itself
                else if (offer.GiveReward.Length > 0 && item is >= (int)SDKItemID.金币150 and <= (int)SDKItemID.终极礼包) yield return $"item {item} would be given twice";
    }

    public UChargeItem? GetCharge(int chargeId) => _charges.GetValueOrDefault(chargeId);

    /// <summary>The offer that serves a wish: for so many at least. For more coins or diamonds than any offer has, the largest one does.</summary>
    /// <param name="itemId">What is wanted.</param>
    /// <param name="count">How many.</param>
    /// <param name="reason">What for.</param>
    /// <param name="forceMath">For just so many.</param>
    public UPayItem? GetPayConfigItem(int itemId, int count, UDealPayReason reason, bool forceMath)
    {
        var offers = _offers.GetValueOrDefault(itemId, []).Where(offer => offer.IsBuy == reason).ToList();
        return offers.Find(offer => forceMath ? offer.Count == count : offer.Count >= count)
            ?? (!forceMath && (SDKItemID)itemId is SDKItemID.Coins or SDKItemID.Diamonds ? offers.LastOrDefault() : null);
    }

    private static UPaymentConfig Load()
    {
        try
        {
            return Parse(World.Current.Files.ReadText(UDataManager.PathOf(CFG_NAME)));
        }
        catch (Exception e) when (e is TableFault or ContentException)
        {
            World.Current.Report(new InvalidDataException("Nothing can be sold, as the prices can't be read.", e));
            return new UPaymentConfig();
        }
    }

    private static IEnumerable<(JsonElement Row, int Number)> Rows(JsonElement file, string name) =>
        file.TryGetProperty(name, out var list) && list.ValueKind == JsonValueKind.Array
            ? list.EnumerateArray().Select(static (row, index) => (row, index + 1)).Where(static one => one.row.ValueKind == JsonValueKind.Object)
            : [];

    private static string Words(JsonElement row, string name) => row.TryGetProperty(name, out var value) ? value.ToString() : "";

    private static double Number(JsonElement row, string name, int number)
    {
        var words = Words(row, name);
        if (words.Length == 0) return 0;
        return double.TryParse(words, CultureInfo.InvariantCulture, out var value) ? value : throw new TableFault(number, $"\"{words}\" is no value for \"{name}\"");
    }
}
