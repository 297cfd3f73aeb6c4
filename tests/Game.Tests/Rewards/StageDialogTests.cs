using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Rewards;
using Lumo.Game.Tests.Core;

namespace Lumo.Game.Tests.Rewards;

public sealed class StageDialogTests : DialogStage
{
    [Fact]
    public void It_can_end_under_another_dialog()
    {
        var isOver = false;
        ItemGetDialog.Show([(InventoryItemType.Coins, 5)], () => isOver = true);
        Seconds(1);
        var stage = DialogManager.Instance.GetActiveDialog()!;
        DialogManager.Instance.ShowDialog(Dialog("other"));
        Seconds(1);
        stage.Close();
        Seconds(1);
        Assert.Equal((true, "other"), (isOver, DialogManager.Instance.GetActiveDialog()!.Object.Name));
        DialogManager.Instance.CloseCurrentDialog();
        Assert.False(DialogManager.Instance.AreThereActiveDialogs);
    }

    /// <summary>There is no other way out of it.</summary>
    [Fact]
    public void A_card_is_picked_and_claimed_and_the_map_is_free_again()
    {
        DailyBonusDialog.Show();
        Seconds(4);
        var cards = DialogManager.Instance.GetActiveDialog()!.Object;
        Tap(cards.CollectBelow<EventBasedButton>().First().Object);
        Seconds(4);
        Assert.False(DailyBonusHelper.Instance.IsDailyBonusWaitingForClaim());
        Tap(cards.CollectBelow<PushButton>().Single().Object);
        Seconds(1);
        Assert.Equal((true, false), (DailyBonusHelper.Instance.IsDailyBonusWaitingForClaim(), DialogManager.Instance.AreThereActiveDialogs));
    }
}
