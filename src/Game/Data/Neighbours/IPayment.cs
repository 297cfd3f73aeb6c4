namespace Lumo.Game.Data;

/// <summary>Takes the player's money for packs of the shop. Where nobody does, the game shows nothing that costs any.</summary>
public interface IPayment
{
    bool Exists => false;

    bool IsThereConnection => true;

    /// <summary>Asks the player to pay, which may take minutes.</summary>
    /// <param name="packId">The pack, by the number that stores know it by.</param>
    /// <param name="ended">Told once whether it is paid. A further answer counts for nothing.</param>
    void Charge(int packId, Action<bool> ended) => ended(false);
}
