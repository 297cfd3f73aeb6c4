using Lumo.Game.Advertisements;
using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Map;
using Lumo.Game.Store;

namespace Lumo.Workbench;

/// <summary>The shop with somebody who takes money that nobody has to pay.</summary>
internal static class StoreShowcases
{
    [Showcase("ShopPage")]
    private static void Shop() => Open(new Till());

    /// <summary>Every payment fails.</summary>
    [Showcase("ShopPageWithoutLuck")]
    private static void ShopWithoutLuck() => Open(new Till { Answers = [-1] });

    /// <summary>Coins for a video, and nothing else. After the last one of the day the shop closes.</summary>
    [Showcase("ShopPageWithVideo")]
    private static void Video()
    {
        Neighbours.Advertisements = new ADControl(new MadeUpCinema());
        Open(Neighbours.Payment);
    }

    [Showcase("ClosedShopPage")]
    internal static void ClosedShop() => Open(Neighbours.Payment);

    [Showcase("NoMoneyDialogWithOffer")]
    private static void Offer() => OpenDialog(new Till(), static () => NoMoneyDialog.Show(35, static _ => { }));

    [Showcase("BundleShopDialog")]
    private static void ShopDialog() => OpenDialog(new Till(), static () => BundleShopDialog.Show("Store", 0, static _ => { }));

    /// <summary>Only what brings a thousand coins.</summary>
    [Showcase("BundleShopDialogForMany")]
    private static void ShopDialogForMany() => OpenDialog(new Till(), static () => BundleShopDialog.Show("Store", 1000, static _ => { }));

    [Showcase("BuyCoinsDialog")]
    private static void BuyCoins() => OpenDialog(new Till(), static () => BuyCoinsDialog.Show("Store", 0, static _ => { }));

    [Showcase("BuyCoinsDialogForMany")]
    private static void BuyCoinsForMany() => OpenDialog(new Till(), static () => BuyCoinsDialog.Show("Store", 1000, static _ => { }));

    [Showcase("PurchaseSuccessDialog")]
    private static void Success() => OpenDialog(new Till(), static () => PurchaseSuccessDialog.Show(StoreManager.Bundles[2], static () => { }));

    private static void OpenDialog(IPayment payment, Action open)
    {
        Neighbours.Payment = payment;
        DialogShowcases.BuildScene();
        HalyardSceneManager.Create(LoadingScreenDisplayer.Create());
        InventoryHelper.Instance.SetInitialValues();
        open();
    }

    private static void Open(IPayment payment)
    {
        Neighbours.Payment = payment;
        HalyardSceneManager.Create(LoadingScreenDisplayer.Create());
        MapShowcases.Open(ContainerManager.LastSlide);
    }

    /// <summary>Something to buy with materials, with coins, with diamonds, and with money that is paid, refused, paid twice, late or never.</summary>
    [Showcase("PaymentAnswers")]
    private static void Answers()
    {
        UPaymentConfig.Current = UPaymentConfig.Parse("""
            {
              "items": [
                { "itemId": 3, "content": "1_1_0_0_6*1_0_0_0_" }, { "itemId": 4, "content": "1_1_50_0__0_0_0_" },
                { "itemId": 5, "content": "1_1_0_50__0_0_0_" }, { "itemId": 7, "content": "1_1_0_0__0_0_1_" }
              ],
              "charges": [{ "cId": 1, "money": 6 }]
            }
            """);
        var (title, answers) = (new Text("0"), 0);
        DialogShowcases.ShowButtons(title,
            Buy("Materials", SDKItemID.Hammer, []), Buy("Coins", SDKItemID.Anvil, []), Buy("Diamonds", SDKItemID.BoxingGlove, []),
            Buy("Money: paid", SDKItemID.Bomb, [1]), Buy("Money: refused", SDKItemID.Bomb, [-1]), Buy("Money: twice", SDKItemID.Bomb, [1, 1]),
            Buy("Money: late", SDKItemID.Bomb, [8]), Buy("Money: never", SDKItemID.Bomb, []));
        InventoryHelper.Instance.SetInitialValues();
        InventoryHelper.Instance.SetItemAmount(InventoryItemType.Rocket, 1, notSynced: false, syncNow: false);

        (string, Action) Buy(string name, SDKItemID item, int[] seconds) => (name, () =>
        {
            Neighbours.Payment = new Till { Answers = seconds };
            UPay.Buy((int)item, 1, result => title.Words = $"{++answers}: {(result.IsPaid ? "+" : "-")}");
        }
        );
    }

    private sealed class Till : IPayment
    {
        /// <summary>After how many seconds it answers, once for each. A number below 0 stands for a refusal.</summary>
        public IReadOnlyList<int> Answers { get; init; } = [1];
        public bool Exists => true;

        public void Charge(ZV_ChargeItem item, string order, Answer<bool> ended)
        {
            foreach (var seconds in Answers) new Sequence().Interval(Math.Abs(seconds)).Call(() => ended.Give(seconds > 0));
        }
    }
}
