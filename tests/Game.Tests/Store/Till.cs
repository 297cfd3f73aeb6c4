using Lumo.Game.Data;

namespace Lumo.Game.Tests.Store;

/// <summary>Takes money that nobody has to pay. It answers when the test says so.</summary>
internal sealed class Till : IPayment
{
    /// <summary>What was asked for, and whom to tell how it went.</summary>
    public List<(int PackId, Action<bool> Ended)> Charges { get; } = [];

    public bool IsBroken { get; set; }
    public bool Exists => true;
    public bool IsThereConnection { get; set; } = true;

    public void Charge(int packId, Action<bool> ended)
    {
        Charges.Add((packId, ended));
        if (IsBroken) throw new InvalidOperationException("The till is stuck.");
    }
}
