namespace Lumo.Game.Gameplay;

/// <summary>A gem behind doors that open and close after every turn. While they are closed, only boosters get at it.</summary>
public sealed class DiamondItem : LayeredItem, IExplodeAware
{
    private bool _isOpen;

    public override bool CanShadowDrop() => true;
    public override bool CanBeCollectedWithAnimation() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => _isOpen;

    /// <summary>Rockets of fireworks can't hurt a closed one.</summary>
    public override int GetLayerCount() => _isOpen ? 1 : -1;

    public override void SetUp(ItemFactory factory)
    {
        _isOpen = Description.TiledEditorId == TiledEditorId.DiamondOpen;
        Stand(_isOpen ? DiamondLook.Opens : DiamondLook.Closes);
    }

    public override bool TryExplode(Hit hit) => base.TryExplode(hit) && (_isOpen || hit.IsByBooster);

    public void ExplosionOccured(int movesLeft)
    {
        // one that has just been set free keeps its state for this turn
        if (CurrentCell is not { } cell || cell.HasCellItem() || MasterItemExplode == Time.Frame) return;
        _isOpen = !_isOpen;
        AudioManager.Play(AudioTag.ItemDiamond1);
        Play(_isOpen ? DiamondLook.Opens : DiamondLook.Closes);
    }

    public override void RemoveAllLayers() => _isOpen = true;
}
