using Lumo.Game.Store;

namespace Lumo.Workbench;

/// <summary>For showcases: a market that sells anything to anybody, after a while.</summary>
internal sealed class MadeUpMarket : IMarketBilling
{
    private const float Seconds = 1;

    private BillingProxy _proxy = null!;

    /// <summary>A button for each thing that one can ask of a market. The title shows what comes back.</summary>
    [Showcase("MarketBilling")]
    private static void Show()
    {
        var market = new MadeUpMarket();
        var proxy = market._proxy = new BillingProxy(market);
        var title = new Text("...");
        proxy.OnInitializeResult += (result, _) => title.Words = $"Ready: {result}";
        proxy.OnQueryInventoryResult += (_, products) => title.Words = string.Join(", ", products ?? []);
        proxy.OnPurchaseSuccess += purchase => title.Words = $"{purchase.ProductId} {purchase.Payload}{(purchase.Retry ? " (late)" : "")}";
        proxy.OnPurchaseFail += (code, _, product, _) => title.Words = $"{product}: {code}";
        (string Name, Action Ask)[] questions =
        [
            ("Initialize", () => proxy.InitializeBilling("", Market.Google)),
            ("Products", () => proxy.QueryInventory("coins_1", "coins_2")),
            ("Buy", () => proxy.StartPurchase("coins_1", "order 7")),
            ("Buy, and cancel", () => market.Answer(proxy.NativeCallPurchaseFail, "1", "", "coins_1", "False")),
            ("Retry", proxy.RetryPurchases),
        ];
        DialogShowcases.ShowButtons(title, questions);
    }

    public void InitializeBilling(string publicKey, string market) => Answer(_proxy.NativeCallInitializeResult, "True", null);

    public void QueryInventory(string productIds) => Answer(_proxy.NativeCallQueryInventoryResult,
        ["True", .. StringHelper.ToObjectsFromStringRepresentation(productIds).SelectMany(static (id, i) => new[] { "p", "EUR", id, (10 * (i + 1)).ToString() })]);

    public void StartPurchase(string purchase)
    {
        var wish = StringHelper.ToObjectsFromStringRepresentation(purchase);
        Answer(_proxy.NativeCallPurchaseSuccess, Guid.NewGuid().ToString(), wish[0], wish[1], "receipt", "signature", "False");
    }

    public void ConsumePurchase(string transactionId) { }

    public void RetryPurchases() => Answer(_proxy.NativeCallPurchaseSuccess, "old transaction", "coins_2", "order 3", "receipt", "signature", "True");

    public string? GetMarketUserId() => null;

    private void Answer(Action<string> handler, params IReadOnlyList<string?> parts) =>
        new Sequence().Interval(Seconds).Call(() => handler(StringHelper.ToStringRepresentation(parts)));
}
