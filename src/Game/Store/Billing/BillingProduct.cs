namespace Lumo.Game.Store;

/// <summary>Something that a market sells.</summary>
/// <param name="Price">With a dot before the cents, whatever the language.</param>
public sealed record BillingProduct(string Currency, string Identifier, string Price)
{
    /// <exception cref="FormatException">The price is no number.</exception>
    public float PriceAsFloat() => float.Parse(Price);

    public override string ToString() => $"{Identifier}-{Price}-{Currency}";
}

/// <summary>Why a purchase has failed. The numbers are those of the markets.</summary>
public enum ErrorCode { UnknownError, UserCancelled, BillingNotAvailable }

/// <summary>The markets that the game is sold on.</summary>
public enum Market { Google, Amazon }

/// <summary>A purchase that is paid.</summary>
/// <param name="TransactionId">To consume it by.</param>
/// <param name="Payload">What the game had said to it.</param>
/// <param name="TransactionInfo">The market's receipt.</param>
/// <param name="Signature">Proves that the receipt is the market's.</param>
/// <param name="Retry">It was paid earlier, and never consumed.</param>
public sealed record MarketPurchase(string TransactionId, string ProductId, string? Payload, string? TransactionInfo, string? Signature, bool Retry);
