namespace Lumo.Game.Store;

/// <summary>How packs are shown wherever they are sold.</summary>
internal static class PackLook
{
    /// <summary>How far the ground lies below the middle of each drawing of coins, so that all heaps can stand on one.</summary>
    private const float Foot = 0.65f;

    /// <summary>Its coins on the ground.</summary>
    public static SceneObject Heap(StorePack pack, Vector2 ground, float width)
    {
        var scale = width / pack.Picture.Size.X;
        return new SceneObject("Heap", at: ground + new Vector2(0, Foot * scale), scale: scale) { new Sprite(pack.Picture) };
    }

    /// <summary>The button that buys it, with its price.</summary>
    public static SceneObject Button(StorePack pack, Vector2 at, float width, Action<StorePack> buy)
    {
        var button = PushButton.Build("", ButtonLook.Mint, at, width, () => buy(pack));
        button.Get<PushButton>()!.Caption.Words = pack.GetPrice();
        return button;
    }
}
