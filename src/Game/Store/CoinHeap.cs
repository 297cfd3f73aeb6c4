namespace Lumo.Game.Store;

/// <summary>The coins of a pack. All heaps are drawn so that they can stand on one ground.</summary>
internal static class CoinHeap
{
    /// <summary>How far the ground lies below the place of each drawing.</summary>
    private const float Foot = 0.65f;

    /// <param name="pack">What is heaped up.</param>
    /// <param name="ground">The middle of the ground.</param>
    /// <param name="width">From side to side.</param>
    public static SceneObject Build(StorePack pack, Vector2 ground, float width)
    {
        var scale = width / pack.Picture.Size.X;
        return new SceneObject("Heap", at: ground + new Vector2(0, Foot * scale), scale: scale) { new Sprite(pack.Picture) };
    }
}
