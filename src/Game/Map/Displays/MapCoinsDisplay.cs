using Lumo.Game.Data;

namespace Lumo.Game.Map;

/// <summary>The counter of coins at the top of the map. Coins that still fly to it are not counted yet.</summary>
public sealed class MapCoinsDisplay : Component, IUpdated
{
    private const float HitScale = 1.2f;

    private readonly Text _coinText = Kit.Words(Inks.OnPlate, 3.9f, 1.2f);
    private readonly Sprite _glow = new(Art.Ui.MapIconGlow) { Glows = true, Alpha = 0 };
    private readonly SceneObject _coin = new("Coin", at: new(-0.71f, 0.01f), scale: 0.72f * Kit.PictureScale) { new Sprite(Art.Ui.Coin) };
    private Sequence? _hit;
    private int _current = -1, _lastFrame;

    /// <param name="at">Its middle.</param>
    public MapCoinsDisplay(Vector2 at) => _ = new SceneObject("Coins", at: at)
    {
        new SortingGroup { Layer = Layers.UI },
        this,
        Kit.Stretched(Art.Ui.Pill, new(0.02f, -0.02f), new(2.05f, 0.68f)),
        new SceneObject("Glow", at: new(-0.71f, 0), scale: 0.8f * Kit.PictureScale) { _glow },
        _coin,
        new SceneObject("Amount", at: new(0.25f, 0)) { _coinText },
    };

    /// <summary>Where coins fly to.</summary>
    public Vector3 CoinPosition => _coin.Position;

    public void Update()
    {
        if (!SlowCheckTime.ShouldPass) Refresh();
    }

    /// <summary>Coins have arrived. Several at once make one jump.</summary>
    public void PlayHitAnimation(int increaseAmount)
    {
        var inventory = InventoryHelper.Instance;
        inventory.DelayedCoins = Math.Max(0, inventory.DelayedCoins - increaseAmount);
        if (Time.Frame - _lastFrame < 2) return;
        _lastFrame = Time.Frame;
        _hit?.Kill();
        Object.LocalScale = Vector3.One;
        _glow.Alpha = 0;
        _hit = new Sequence().Of(Object)
            .Append(Object.ScaleTo(HitScale, 0.1f))
            .Join(_glow.FadeTo(0.6f, 0.1f))
            .Append(Object.ScaleTo(1, 0.1f))
            .Join(_glow.FadeTo(0, 0.2f));
        MapEffects.Play(MapEffects.CoinCollectParticle, CoinPosition);
    }

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        var amount = InventoryHelper.Instance.CachedCoin - InventoryHelper.Instance.DelayedCoins;
        if (amount < 0 || amount == _current) return;
        _current = amount;
        _coinText.Words = amount.FormatInt();
    }
}
