using Lumo.Game.Data;
using Lumo.Game.Store;

namespace Lumo.Game.Dialogs;

/// <summary>One special item to choose. Where the player has none, a tap offers some.</summary>
public sealed class PrelevelDialogBooster(InventoryItemType type) : Component
{
    private Tween? _buttonAnimation;
    private BoosterSelectDialog _parent = null!;

    public InventoryItemType Type => type;
    public bool IsSelected => Tile.State == TileState.On;

    /// <summary>What it puts onto the board.</summary>
    public ItemType BoardItem => type switch
    {
        InventoryItemType.Rocket => ItemType.Rocket,
        InventoryItemType.Bomb => ItemType.Bomb,
        _ => ItemType.DiscoBall,
    };

    private Tile Tile => Get<Tile>()!;
    private int Count => InventoryHelper.Instance.GetItemAmount(type);

    public SceneObject Build(Vector2 at)
    {
        var tile = Tile.Build(ItemPictures.Of(type), at, SwitchBoosterStatus);
        tile.Add(this);
        return tile;
    }

    public void Init(bool locked, BoosterSelectDialog parent)
    {
        _parent = parent;
        Tile.State = locked ? TileState.Locked : TileState.Off;
        Get<BaseButton>()!.CanBeClicked = !locked;
        UpdateBoosterCounts();
    }

    public void UpdateBoosterCounts() => Tile.Count = Count > 0 ? Count.FormatInt() : "+";

    public void SwitchBoosterStatus()
    {
        AudioManager.Play(AudioTag.UiClick, PlayMode.Multiple);
        PlayButtonAnimation();
        if (Count > 0) Tile.State = IsSelected ? TileState.Off : TileState.On;
        else BuyResourcesDialog.Show(StoreManager.GetStoreData(type), _ => OnNotEnoughDialogClosed());
    }

    /// <summary>Who has just bought some wants to use one.</summary>
    private void OnNotEnoughDialogClosed()
    {
        _parent.UpdateBoosterCounts();
        if (Count > 0 && !IsSelected) SwitchBoosterStatus();
    }

    private void PlayButtonAnimation()
    {
        _buttonAnimation?.Kill(complete: true);
        _buttonAnimation = Object.PunchScale(0.1f, 0.3f);
    }
}
