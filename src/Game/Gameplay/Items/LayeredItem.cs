namespace Lumo.Game.Gameplay;

/// <summary>
/// An item that hits wear down, layer by layer; the last one removes it. Its resources say what each hit shows, and
/// which picture belongs to how many layers.
/// </summary>
public abstract class LayeredItem(int layers = 1) : AnimatedItem
{
    private Sprite? _sprite;

    /// <summary>Hits that it still takes.</summary>
    public int LayerCount { get; protected set; } = layers;

    /// <summary>Its place among the pictures of its kind. Beyond them, it looks as it was built.</summary>
    protected virtual int PictureNumber => LayerCount - 1;

    public override int GetLayerCount() => LayerCount;
    public override int GetScore() => 500;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => true;

    public override void OnItemCreated(Level currentLevel)
    {
        base.OnItemCreated(currentLevel);
        UpdateView();
    }

    public override void UpdateView()
    {
        if (PictureNumber < Resources.Sprites.Length) (_sprite ??= Picture.GetBelow<Sprite>()!).Picture = Resources.Sprites[PictureNumber];
    }

    public override bool TryExplode(Hit hit)
    {
        if (!base.TryExplode(hit)) return false;
        if (LayerCount == 1) return true;
        LayerCount--;
        LoseLayer(hit);
        return false;
    }

    /// <summary>A hit has worn it down without removing it.</summary>
    protected virtual void LoseLayer(Hit hit)
    {
        UpdateView();
        React(Resources.Hits[Math.Min(LayerCount, Resources.Hits.Length - 1)]);
    }

    public override void RemoveAllLayers() => LayerCount = 1;

    public override void ExplodeByBlasterItem()
    {
        RemoveAllLayers();
        base.ExplodeByBlasterItem();
    }

    public override void PlayExplodeAudio() => Resources.Hits[0].PlaySound();
    public override void PlayOnExplodeStartedAnimation() => PlayEffect(Resources.Hits[0]);
}
