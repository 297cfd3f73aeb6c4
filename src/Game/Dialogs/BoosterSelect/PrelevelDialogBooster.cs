using Lumo.Game.Data;
using Lumo.Game.Store;

namespace Lumo.Game.Dialogs;

/// <summary>One special item to choose. Where the player has none, a tap offers some.</summary>
public sealed class PrelevelDialogBooster(BoosterKind kind) : Component
{
    private Tween? _buttonAnimation;
    private BoosterSelectDialog _parent = null!;

    public ItemType BoardItem => kind.BoardItem;
    public InventoryItemType Type => kind.Item;
    public bool IsSelected => Tile.State == TileState.On;

    private Tile Tile => Get<Tile>()!;
    private int Count => InventoryHelper.Instance.GetItemAmount(Type);

    public SceneObject Build(Vector2 at)
    {
        var tile = Tile.Build(Type.Picture(), at, SwitchBoosterStatus);
        tile.Add(this);
        return tile;
    }

    public void Init(BoosterSelectDialog parent)
    {
        _parent = parent;
        var locked = LevelHelper.Instance.NextLevel < kind.UnlockLevel;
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
        else BuyResourcesDialog.Show(StoreManager.GetStoreData(Type), _ => OnNotEnoughDialogClosed());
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
