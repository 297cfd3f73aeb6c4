using Lumo.Game.Core.Lists;
using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>
/// The shelves of the shop: bundles, and coins below them. Only what can be had here lies on them: packs need somebody who takes
/// the money, and free coins somebody who shows a video.
/// </summary>
internal sealed class BundleContent : Component, IUpdated
{
    private const float Gap = 0.12f;

    /// <summary>The list begins so far down that the first card hangs clear of the cloth.</summary>
    private const float UnderAwning = 0.85f;

    private const int Columns = 3;

    private readonly ListTray _tray;
    private readonly VerticalScrollController _shelves;
    private readonly Action<StorePack> _buy;
    private readonly int _needed;
    private readonly float _width;
    private readonly bool _isOnMap;
    private (bool, bool, ELanguageID)? _offer;
    private SceneObject? _goods;
    private float _length;

    private BundleContent(Vector2 size, Action<StorePack> buy, int needed, bool isOnMap)
    {
        (_buy, _needed, _isOnMap) = (buy, needed, isOnMap);
        _tray = new ListTray(size);
        _shelves = _tray.Scroll;
        _width = _shelves.ScrollArea.Size.X - 0.1f;
    }

    public static bool HasVideo => Neighbours.Advertisements.GetWatchVideoRemanentTime(WatchVideoType.ShopCoin) > 0;

    /// <param name="needed">Coins that the player lacks. Packs with fewer would not help.</param>
    /// <param name="isOnMap">They belong to a page of the map, not to a dialog over it.</param>
    public static SceneObject Build(Vector2 at, Vector2 size, Action<StorePack> buy, int needed = 0, bool isOnMap = false)
    {
        var content = new BundleContent(size, buy, needed, isOnMap);
        return new SceneObject("Shelves", at: at) { content, content._tray.Object };
    }

    public void Update()
    {
        // the day has only so many videos, the newcomer's bundle goes after the first one, and each language has its money
        var offer = (HasVideo, StoreManager.HasBoughtBundle, BelmoradLocalizationManager.SelectedLanguage);
        if (offer == _offer) return;
        _offer = offer;
        _goods?.Destroy();
        _shelves.Content.Add(_goods = new SceneObject("Goods"));
        _length = UnderAwning;
        if (HasVideo) AddVideo();
        if (Neighbours.Payment.Exists) AddPacks();
        _shelves.SetContentSize(_length, shouldUpdateScrollLock: false);
    }

    protected override void OnStart() => Update();

    private void AddVideo()
    {
        var button = PushButton.Build("", ButtonLook.Gold, default, 2.6f, static () => CoinVideo.Show(WatchVideoType.ShopCoin));
        button.Add(ItemPictures.Draw(Art.Ui.ButtonPlay, new(0, 0.12f), 0.8f));
        Add(BundleEntry.Build(Term.PackVideo, Art.Bundles.BundleImage_07, [(InventoryItemType.Coins, CoinVideo.Coins)], _width, button, isBest: true));
    }

    private void AddPacks()
    {
        foreach (var bundle in StoreManager.GetOfferedBundles().Where(bundle => bundle.Coins >= _needed))
            Add(BundleEntry.Build(bundle.Entry.Title, bundle.Picture, bundle.Rewards, _width, PackLook.Button(bundle, default, 2.6f, _buy), bundle.Entry.IsBest));
        var column = _width / Columns;
        foreach (var row in StoreManager.CoinPacks.Where(pack => pack.Coins >= _needed).Chunk(Columns))
        {
            var shelf = new SceneObject("Coins");
            for (var i = 0; i < row.Length; i++)
                shelf.Add(CoinsEntry.Build(row[i], new(column * (i - (Columns - 1) / 2f), 0), column, PackLook.Button(row[i], default, 2.4f, _buy)));
            Add(shelf, CoinsEntry.Height);
        }
    }

    private void Add(SceneObject entry, float height = BundleEntry.Height)
    {
        entry.LocalPosition = new Vector3(_shelves.PlaceOf(_length + height / 2), 0);
        if (_isOnMap) entry.AnswerOnMap();
        _goods!.Add(entry);
        _length += height + Gap;
    }
}
