using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>What a rank brings: a heap of coins for the best, which gets smaller from rank to rank, and the thing itself for others.</summary>
public sealed class RewardIcon : Component
{
    private static readonly Picture[] _piles = [Art.Ui.CoinPile1, Art.Ui.CoinPile2, Art.Ui.CoinPile3, Art.Ui.CoinPile4, Art.Ui.CoinPile5];

    private readonly Sprite _picture = new();
    private readonly SceneObject _place = new("Picture");
    private readonly Text _amount;
    private readonly float _height;

    private RewardIcon(float height)
    {
        _height = height;
        _place.Add(_picture);
        _amount = Kit.Words(Inks.Outlined("#FFFFFF", "#9A4A08"), 3.1f * height, 1.5f * height);
    }

    /// <param name="at">Its middle.</param>
    /// <param name="height">With the amount.</param>
    public static RewardIcon Build(Vector2 at, float height)
    {
        var icon = new RewardIcon(height);
        _ = new SceneObject("Reward", at: at) { icon, icon._place, new SceneObject("Amount", at: new(0, -0.34f * height)) { icon._amount } };
        return icon;
    }

    /// <param name="reward">Null for a rank that gets nothing.</param>
    /// <param name="coinRanks">Ranks that get coins, up to 5.</param>
    /// <param name="separates">Writes coins with a blank before the last three digits.</param>
    public void Show(RankReward? reward, int coinRanks = 3, bool separates = false)
    {
        Object.Active = reward is { Id: not InventoryItemType.None };
        if (reward == null || !Object.Active) return;
        var isPile = reward.Rank <= coinRanks;
        _picture.Picture = isPile ? _piles[reward.Rank - 1] : reward.Id.FindPicture() ?? Art.Ui.Placeholder;
        // heaps keep their sizes among each other
        var height = isPile ? Art.Ui.CoinPile1.Size.Y : _picture.Picture.Size.Y;
        _place.LocalScale = new Vector3((isPile ? 0.82f : 0.78f) * _height / height);
        _place.LocalPosition = new Vector3(0, (isPile ? 0.12f : 0.06f) * _height, 0);
        _amount.Words = isPile ? reward.Amount.ToString(separates ? "# ###" : "0")
            : reward.Id != InventoryItemType.Coins && reward.Amount > 0 ? "x" + reward.Amount : "";
    }
}
