using Lumo.Game.Store;

namespace Lumo.Game.Tests.Store;

/// <summary>What a market says about purchases, in texts that may be anything.</summary>
public class BillingTests : WorldTest
{
    private readonly BillingProxy _proxy;
    private readonly List<string> _told = [];

    public BillingTests() : base(new WorldOptions { Log = _ => { }, Language = "de-DE" })
    {
        _proxy = new(new Silence());
        _proxy.OnPurchaseSuccess += purchase => _told.Add($"paid {purchase.TransactionId} {purchase.ProductId} {purchase.Payload ?? "-"} {purchase.Retry}");
        _proxy.OnPurchaseFail += (code, _, product, retry) => _told.Add($"failed {code} {product} {retry}");
        _proxy.OnQueryInventoryResult += (result, products) => _told.Add($"{result} {(products == null ? "-" : string.Join(',', products))}");
    }

    [Theory]
    [InlineData("paid t1 coins_1 order True", "t1", "coins_1", "order", "receipt", "signature", "true")]
    [InlineData("paid t1 coins_1 - False", "t1", "coins_1", null, null, null, "maybe")]
    [InlineData("failed UnknownError  False", "t1", "coins_1")]
    [InlineData("failed UnknownError  False", "", "coins_1", "order", "receipt", "signature", "False")]
    public void Only_a_whole_answer_is_a_purchase(string told, params string?[] answer)
    {
        // a market answers on a thread of its own
        Elsewhere(() => _proxy.NativeCallPurchaseSuccess(StringHelper.ToStringRepresentation(answer)));
        Step();
        Assert.Equal([told], _told);
    }

    [Theory]
    [InlineData("1", "UserCancelled")]
    [InlineData("2", "BillingNotAvailable")]
    [InlineData("5", "UnknownError")]
    [InlineData("-1", "UnknownError")]
    [InlineData("", "UnknownError")]
    public void A_failure_has_a_reason(string code, string reason)
    {
        _proxy.NativeCallPurchaseFail(StringHelper.ToStringRepresentation(code, "Sorry", "coins_1", "False"));
        _proxy.NativeCallPurchaseFail("no such text");
        Assert.Equal([$"failed {reason} coins_1 False", "failed UnknownError  False"], _told);
    }

    [Theory]
    [InlineData("True coins_1-4.99-EUR,coins_2-9.99-EUR", "True", "p", "EUR", "coins_1", "4.99", "p", "EUR", "coins_2", "9.99")]
    [InlineData("True coins_1-4.99-EUR", "True", "p", "EUR", "coins_1", "4.99", "p", "EUR")]
    [InlineData("True ", "True")]
    [InlineData("False -", "True", "p", "EUR", "coins_1", "4.99", "q", "EUR", "coins_2", "9.99")]
    public void Products_come_whole_or_not_at_all(string told, params string[] answer)
    {
        _proxy.NativeCallQueryInventoryResult(StringHelper.ToStringRepresentation(answer));
        Assert.Equal([told], _told);
        Assert.Equal(4.99f, new BillingProduct("EUR", "coins_1", "4.99").PriceAsFloat());
    }

    private sealed class Silence : IMarketBilling
    {
        public void InitializeBilling(string publicKey, string market) { }
        public void QueryInventory(string productIds) { }
        public void StartPurchase(string purchase) { }
        public void ConsumePurchase(string transactionId) { }
        public void RetryPurchases() { }
        public string? GetMarketUserId() => null;
    }
}
