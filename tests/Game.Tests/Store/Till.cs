using Lumo.Game.Data;

namespace Lumo.Game.Tests.Store;

/// <summary>Takes money that nobody has to pay. It answers when the test says so.</summary>
internal sealed class Till : IPayment
{
    /// <summary>What was asked for, and whom to tell how it went.</summary>
    public List<(ZV_ChargeItem Item, Action<bool> Ended)> Charges { get; } = [];

    public List<string> Orders { get; } = [];

    /// <summary>An order that was paid when the game could not hear it.</summary>
    public string? Late { get; set; }

    /// <summary>Tells of an order that is paid after all.</summary>
    public Action<string>? TellPaid { get; private set; }

    /// <summary>How often the game has said that the player has what was paid for.</summary>
    public int Consumed { get; private set; }

    public bool IsBroken { get; set; }
    public bool Exists => true;
    public bool IsThereConnection { get; set; } = true;

    public void Charge(ZV_ChargeItem item, string order, Answer<bool> ended)
    {
        Charges.Add((item, ended.Give));
        Orders.Add(order);
        if (IsBroken) throw new InvalidOperationException("The till is stuck.");
    }

    public void RetryPurchases(Answer<string> paid)
    {
        if (IsBroken) throw new InvalidOperationException("The till is stuck.");
        TellPaid = paid.Give;
        if (Late != null) paid.Give(Late);
    }

    public void ConsumePurchase(string order) => Consumed++;
}
