namespace Lumo.Game.Store;

/// <summary>
/// Stands between the game and the billing of a market: makes its texts of the game's wishes, and events of its answers. An answer
/// that can't be read never counts as a success; what was paid is told again by <see cref="RetryPurchases"/> until it is consumed.
/// </summary>
public sealed class BillingProxy(IMarketBilling market)
{
    private const string ProductMark = "p";
    private const int PartsOfProduct = 4;

    private readonly World _world = World.Current;

    public event Action<bool, string?>? OnInitializeResult;

    /// <summary>Why, in the market's words, of which product, and whether it was an earlier purchase.</summary>
    public event Action<ErrorCode, string?, string?, bool>? OnPurchaseFail;

    public event Action<MarketPurchase>? OnPurchaseSuccess;

    /// <summary>The products are null when there is no answer that can be read.</summary>
    public event Action<bool, IReadOnlyList<BillingProduct>?>? OnQueryInventoryResult;

    /// <summary>What the library has to say, and whether somebody buys at the moment.</summary>
    public event Action<string?, bool>? OnLog;

    public void InitializeBilling(string publicKey, Market kind) => market.InitializeBilling(publicKey, kind.ToString());

    public void QueryInventory(params IReadOnlyList<string> productIds) => market.QueryInventory(StringHelper.ToStringRepresentation(productIds));

    public void StartPurchase(string productId, string payload) => market.StartPurchase(StringHelper.ToStringRepresentation(productId, payload));

    public void ConsumePurchase(string transactionId) => market.ConsumePurchase(transactionId);

    public void RetryPurchases() => market.RetryPurchases();

    public string? GetMarketUserId() => market.GetMarketUserId();

    // ---- answers of the market, on whichever thread it gives them

    public void NativeCallLog(string answer) => Hear(answer, parts =>
    {
        if (parts is [var message, var isBuying, ..]) OnLog?.Invoke(message, IsTrue(isBuying));
    });

    public void NativeCallInitializeResult(string answer) => Hear(answer, parts =>
    {
        if (parts is [var result, var message, ..]) OnInitializeResult?.Invoke(IsTrue(result), message);
        else OnInitializeResult?.Invoke(false, null);
    });

    public void NativeCallPurchaseFail(string answer) => Hear(answer, parts =>
    {
        if (parts is [var code, var message, var product, var retry, ..]) OnPurchaseFail?.Invoke(StringHelper.ToErrorCodeFromString(code), message, product, IsTrue(retry));
        else OnPurchaseFail?.Invoke(ErrorCode.UnknownError, null, null, false);
    });

    public void NativeCallPurchaseSuccess(string answer) => Hear(answer, parts =>
    {
        if (parts is [{ Length: > 0 } transaction, { Length: > 0 } product, var payload, var info, var signature, var retry, ..])
            OnPurchaseSuccess?.Invoke(new(transaction, product, payload, info, signature, IsTrue(retry)));
        else OnPurchaseFail?.Invoke(ErrorCode.UnknownError, null, null, false);
    });

    public void NativeCallQueryInventoryResult(string answer) => Hear(answer, parts =>
    {
        var products = parts.Skip(1).Chunk(PartsOfProduct).Where(static product => product.Length == PartsOfProduct).ToList();
        if (parts.Count > 0 && products.TrueForAll(static product => product[0] == ProductMark))
            OnQueryInventoryResult?.Invoke(IsTrue(parts[0]), products.ConvertAll(static product => new BillingProduct(product[1] ?? "", product[2] ?? "", product[3] ?? "")));
        else OnQueryInventoryResult?.Invoke(false, null);
    });

    private void Hear(string answer, Action<IReadOnlyList<string?>> take) => _world.Do(() => take(Read(answer)));

    private static bool IsTrue(string? text) => bool.TryParse(text, out var value) && value;

    private static IReadOnlyList<string?> Read(string answer)
    {
        try
        {
            return StringHelper.ToObjectsFromStringRepresentation(answer);
        }
        catch (FormatException)
        {
            // it may hold a receipt, which is nobody's business
            LogManager.Error(LogTags.HalyardBillingHelper, "An answer of the market can't be read.");
            return [];
        }
    }
}
