namespace Lumo.Game.Store;

/// <summary>
/// The billing of a market for apps, as its library offers it. Lists travel as one text, see <see cref="StringHelper"/>; what it
/// has to say comes back to the handlers of the <see cref="BillingProxy"/>. No edition is sold there so far: one that is builds
/// its <see cref="Data.IPayment"/> on them.
/// </summary>
public interface IMarketBilling
{
    /// <param name="publicKey">Of the game in the market; whoever connects it brings it along.</param>
    /// <param name="market">"Google" or "Amazon".</param>
    void InitializeBilling(string publicKey, string market);

    /// <param name="productIds">A list.</param>
    void QueryInventory(string productIds);

    /// <param name="purchase">A list: the product, and a text of the game's own that comes back with the answer.</param>
    void StartPurchase(string purchase);

    void ConsumePurchase(string transactionId);

    /// <summary>Tells once more of all that is paid and not consumed.</summary>
    void RetryPurchases();

    string? GetMarketUserId();
}
