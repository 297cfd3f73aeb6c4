using Lumo.Game.Rewards;
using Lumo.Game.Store;

namespace Lumo.Game.Map;

/// <summary>Shows what turned out to be paid later than the game could wait for it.</summary>
public sealed class LatePurchaseAnimation : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (StorePurchase.Late is not { Count: > 0 } late) yield break;
        (InventoryItemType, int)[] cards = [.. late];
        late.Clear();
        yield return Wait.For(Show(() => ItemGetDialog.Show(cards)));
    }
}
