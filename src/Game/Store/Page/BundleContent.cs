using Lumo.Game.Core.Lists;
using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>
/// The shelves of the shop: bundles, and coins below them. Only what can be had here lies on them: packs need somebody who takes
/// the money, and free coins somebody who shows a video.
/// </summary>
internal sealed class BundleContent : Component
{
    private const float Frame = 0.14f, Gap = 0.12f;

    /// <summary>The list begins so far down that the first card hangs clear of the cloth.</summary>
    private const float UnderAwning = 0.85f;

    private const int Columns = 3;

    private readonly VerticalScrollController _shelves;
    private readonly Action<StorePack> _buy;
    private readonly Action _watchVideo;
    private readonly float _width;
    private readonly bool _isOnMap;
    private float _length = UnderAwning;

    private BundleContent(Vector2 size, Action<StorePack> buy, Action watchVideo, bool isOnMap)
    {
        (_buy, _watchVideo, _isOnMap) = (buy, watchVideo, isOnMap);
        _shelves = new VerticalScrollController { ScrollArea = new Collider(size.X, size.Y) };
        _width = size.X - 0.1f;
    }

    public static bool HasVideo => Neighbours.Advertisements.GetWatchVideoRemanentTime(WatchVideoType.ShopCoin) > 0;

    /// <param name="needed">Coins that the player lacks. Packs with fewer would not help.</param>
    /// <param name="isOnMap">They belong to a page of the map, not to a dialog over it.</param>
    public static SceneObject Build(Vector2 at, Vector2 size, Action<StorePack> buy, Action watchVideo, int needed = 0, bool isOnMap = false)
    {
        var opening = size - new Vector2(2 * Frame);
        var content = new BundleContent(opening, buy, watchVideo, isOnMap);
        if (HasVideo) content.AddVideo();
        if (Neighbours.Payment.Exists) content.AddPacks(needed);
        return new SceneObject("Shelves", at: at)
        {
            content,
            Kit.Stretched(Art.Ui.TrayWarm, default, size + new Vector2(0.08f)),
            new SceneObject("Opening") { new Mask(opening.X, opening.Y), content._shelves.ScrollArea, content._shelves },
        };
    }

    protected override void OnStart() => _shelves.SetContentSize(_length, shouldUpdateScrollLock: false);

    private void AddVideo()
    {
        var button = PushButton.Build("", ButtonLook.Gold, default, 2.6f, _watchVideo);
        button.Add(ItemPictures.Draw(Art.Ui.ButtonPlay, new(0, 0.12f), 0.8f));
        Add(BundleEntry.Build(Term.PackVideo, Art.Bundles.BundleImage_07, [(InventoryItemType.Coins, CoinVideo.Coins)], _width, button));
    }

    private void AddPacks(int needed)
    {
        foreach (var bundle in StoreManager.GetOfferedBundles().Where(bundle => bundle.Coins >= needed))
            Add(BundleEntry.Build(bundle.Entry.Title, bundle.Picture, bundle.Rewards, _width, PackLook.Button(bundle, default, 2.6f, _buy), bundle.Entry.IsBest));
        var column = _width / Columns;
        foreach (var row in StoreManager.CoinPacks.Where(pack => pack.Coins >= needed).Chunk(Columns))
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
        _shelves.Content.Add(entry);
        _length += height + Gap;
    }
}
