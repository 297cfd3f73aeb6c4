using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;
using Lumo.Game.Scenes;

namespace Lumo.Game.Store;

/// <summary>
/// Sells a pack for money, one at a time, while the loading screen keeps the player from tapping on. What is paid for belongs
/// to the player in the same moment, even if the place where it was bought is gone by then.
/// </summary>
public sealed class StorePurchase
{
    private static readonly WorldValue<StorePurchase?> _running = new();

    private readonly StorePack _pack;
    private bool _paid;

    private StorePurchase(StorePack pack) => _pack = pack;

    /// <summary>True until the player has paid, or not.</summary>
    public static bool IsUnderWay => _running.Value != null;

    private bool IsRunning => _running.Value == this;

    /// <param name="pack">What the player wants.</param>
    /// <param name="bought">Called when the player has it and can be shown so. Of a failure the player hears here.</param>
    public static void Begin(StorePack pack, Action bought)
    {
        if (IsUnderWay) return;
        if (!Neighbours.Payment.IsThereConnection)
        {
            DialogManager.Instance.ShowDialog(NoConnectionDialog.Template);
            return;
        }
        var purchase = _running.Value = new StorePurchase(pack);
        HalyardSceneManager.ShowLoading(LoadingType.Loading);
        purchase.Charge();
        Routine.InScene(purchase.Finish(bought));
    }

    private void Charge()
    {
        try
        {
            Neighbours.Payment.Charge(_pack.Id, End);
        }
        catch (Exception e)
        {
            World.Current.Report(e);
            End(paid: false);
        }
    }

    private void End(bool paid)
    {
        if (!IsRunning) return;
        _running.Value = null;
        _paid = paid;
        if (paid) StoreManager.CliamAllRewards(_pack);
    }

    private IEnumerator<Wait> Finish(Action bought)
    {
        yield return Wait.While(() => IsRunning);
        // a change of scene has the loading screen for itself
        if (!HalyardSceneManager.IsInLoading) HalyardSceneManager.HideLoading();
        yield return Wait.While(static () => HalyardSceneManager.IsBusy);
        if (_paid) bought();
        else NoticeDialog.Show(Term.BuyFailed, Localization.Get(Term.BuyFailedMessage));
    }
}
