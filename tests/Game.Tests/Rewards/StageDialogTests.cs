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
}
