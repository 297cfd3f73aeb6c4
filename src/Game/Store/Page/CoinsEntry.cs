namespace Lumo.Game.Store;

/// <summary>Coins on their card. The heap grows with their number.</summary>
internal static class CoinsEntry
{
    public const float Height = 2.95f;

    private const float SmallestHeap = 1.2f, Growth = 0.09f, GroundY = -0.42f;

    public static SceneObject Build(StorePack pack, Vector2 at, float width, SceneObject button)
    {
        button.LocalPosition = new Vector3(0, -0.95f, 0);
        button.LocalScale = new Vector3(0.62f);
        var heap = SmallestHeap + Growth * StoreManager.CoinPacks.Count(smaller => smaller.Coins < pack.Coins);
        return new SceneObject("Coins", at: at)
        {
            Kit.Stretched(Art.Ui.DayToday, default, new(width, Height)),
            new SceneObject("Amount", at: new(0, Height / 2 - 0.36f)) { Kit.Words(ButtonLook.Gold.Ink, 4.4f, width - 0.4f, pack.Coins.FormatInt()) },
            PackLook.Heap(pack, new(0, GroundY), heap),
            button,
        };
    }
}
