using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>What the backend says about a purchase.</summary>
/// <param name="ConsumeAdvice">The shop may forget it.</param>
public sealed record PaymentVerdict(bool IsValid, string? Products, bool ConsumeAdvice);

/// <summary>Asks the backend whether a purchase in a shop is real.</summary>
/// <param name="transactionId">The shop's name for the purchase.</param>
/// <param name="completed">Called once, with null when the backend could not say.</param>
public sealed class ValidatePaymentCommand(string signature, string receipt, string transactionId, string productId, Action<PaymentVerdict?> completed)
    : Command<ValidatePaymentResponseMessage>(MessageTypes.VALIDATE_PAYMENT_MSG)
{
    private const int Valid = 200, KeepIt = 2;

    public override int Timeout => 14;

    protected override Message Compose() => new ValidatePaymentMessage
    {
        Store = 1,
        Message = signature,
        Receipt = receipt,
        TransactionId = transactionId,
        ProductId = productId,
    };

    protected override void Succeeded(ValidatePaymentResponseMessage answer) =>
        completed(new PaymentVerdict(answer.Result == Valid, answer.Products, answer.AdviceConsume != KeepIt));

    protected override void Failed(bool mayBeDone) => completed(null);
}
