namespace Lumo.Game.Data;

/// <summary>Takes the player's money for packs of the shop. Where nobody does, the game shows nothing that costs any.</summary>
public interface IPayment
{
    bool Exists => false;

    bool IsThereConnection => true;

    /// <summary>Asks the player to pay, which may take minutes.</summary>
    /// <param name="item">What is sold, as the shop knows it.</param>
    /// <param name="order">The game's name for this purchase.</param>
    /// <param name="ended">Told once whether it is paid. A further answer counts for nothing.</param>
    void Charge(ZV_ChargeItem item, string order, Answer<bool> ended) => ended.Give(false);

    /// <summary>Tells of orders that were paid when the game could not hear of it any more.</summary>
    void RetryPurchases(Answer<string> paid) { }

    /// <summary>The player has what was paid for, and nobody needs to tell of it again.</summary>
    void ConsumePurchase(string order) { }
}
