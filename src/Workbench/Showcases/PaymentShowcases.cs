using Lumo.Game.Data;
using Lumo.Game.Store;

namespace Lumo.Workbench;

/// <summary>The shop of a player whose program always breaks off between the payment and its answer.</summary>
internal static class PaymentShowcases
{
    /// <summary>Open it with <c>--data DIR</c>, buy something, kill the program, and open it again: the goods are there, once.</summary>
    [Showcase("ShopPageThatIsKilled")]
    private static void Killed()
    {
        Neighbours.Payment = new MuteTill();
        StorePurchase.DeliverLate();
        StoreShowcases.ClosedShop();
    }

    /// <summary>Takes the money, says nothing, and remembers it for the next start.</summary>
    private sealed class MuteTill : IPayment
    {
        private const string Key = "MuteTill";

        private static Preferences Book => World.Current.Preferences;

        public bool Exists => true;

        public void Charge(ZV_ChargeItem item, string order, Answer<bool> ended)
        {
            Book.Set(Key, order);
            Book.Save();
        }

        public void RetryPurchases(Answer<string> paid)
        {
            if (Book.Has(Key)) paid.Give(Book.GetText(Key));
        }

        public void ConsumePurchase(string order) => Book.Delete(Key);
    }
}
