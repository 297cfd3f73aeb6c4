namespace Lumo.Game.Gameplay;

/// <summary>A cube of one of six colours. Two or more that touch explode at a tap; many leave a special item.</summary>
public sealed class SolidColorItem : SpriteBasedItem, ICanBePaint
{
    /// <summary>How far the cubes of a group fly above the board.</summary>
    private const int FlightOrder = 1600;

    private readonly MoveToSpecialItemAnimation _merge;
    private ItemType _itemType;
    private ItemType _mark;
    private bool _isCrushed, _wasInBubbleWhenFireworksTargeted;

    public SolidColorItem() => _merge = new MoveToSpecialItemAnimation(this);

    /// <summary>Shown while it flies into a special item.</summary>
    public required SceneObject Glow { get; init; }

    /// <summary>It shows what its group would leave.</summary>
    public bool IsHinted => _mark != ItemType.None;

    public override ItemType GetItemType() => _itemType;
    public override MatchType GetMatchType() => _itemType.AsMatchType();
    public override bool CanBeMatchable() => true;
    public override bool CanShuffle() => true;
    public override bool CanBePaint() => true;
    public override bool CanBeCapturedByJelly() => true;
    public override bool CanBeReplacedByPreLevelBooster() => true;
    public override bool CanBeCollectedWithAnimation() => true;
    public override bool CanShadowDrop() => true;

    public override void SetUp(ItemFactory factory)
    {
        StopOtherAnimations();
        Glow.Active = false;
        _itemType = Description.ItemType;
        _wasInBubbleWhenFireworksTargeted = false;
        UpdateSprites(ItemType.None);
        factory.Level.AddMatchType(GetMatchType());
    }

    /// <summary>Shows the special item that its group would leave; None for the plain cube.</summary>
    public void UpdateSprites(ItemType specialItem)
    {
        _mark = specialItem;
        CurrentSpriteRenderer.Picture = BoardPictures.Cube(GetMatchType(), specialItem);
    }

    public void Paint(MatchType color)
    {
        Uncount();
        _itemType = ItemType.SolidColor1 + (int)color;
        Count();
        UpdateSprites(ItemType.None);
        CurrentCell?.CurrentGrid.Touch();
    }

    /// <summary>It flies into the special item that its group leaves.</summary>
    public Tween MoveToSpecialItem(Cell targetCell)
    {
        StopOtherAnimations();
        CurrentSpriteRenderer.Order += FlightOrder;
        Glow.Active = true;
        return _merge.MoveTo(targetCell);
    }

    public override bool TryExplode(Hit hit)
    {
        _isCrushed = hit.Reason == ExplodeReason.Anvil;
        return base.TryExplode(hit);
    }

    public override void PlayOnExplodeStartedAnimation()
    {
        var effect = _isCrushed ? CubeEffects.CrushedCube : CubeEffects.SolidColorExplosion;
        ParticlePool.PlayParticle(effect, Object.Position)?.SetColor(EffectColors.Of(GetMatchType()));
    }

    public override void OnBeforeRemove()
    {
        base.OnBeforeRemove();
        _merge.ResetMe();
    }

    public override void RemoveSelf()
    {
        OnBeforeRemove();
        this.Recycle();
    }

    // ---- fireworks: cubes in bubbles first, then those that hold up a toy; marked ones last of their kind

    public override int GetFireworksPriority()
    {
        if (IncomingFireworksRocketCount >= GetLayerCount()) return -1;
        var mark = IsHinted ? 1 : 0;
        if (CurrentCell is { HasBubble: true }) return mark;
        if (CurrentCell?.IsUnderToy() == true) return 2 + mark;
        return FilledNewly ? -1 : 4 + mark;
    }

    public override Item? GetFireworksTarget()
    {
        _wasInBubbleWhenFireworksTargeted = CurrentCell is { HasBubble: true };
        return _wasInBubbleWhenFireworksTargeted ? null : this;
    }

    public override void OnFallUpdated()
    {
        if (!_wasInBubbleWhenFireworksTargeted) return;
        // the rocket aims at the bubble's cell, which the cube has left
        _wasInBubbleWhenFireworksTargeted = false;
        IncomingFireworksRocketCount = 0;
    }
}
