namespace Lumo.Game.Gameplay;

/// <summary>A jelly. After each turn that hit none of its kind, one of them spreads into a cell beside it and swallows the cube there.</summary>
public sealed class JellyItem(Sprite tongue, Sprite swallowed) : LayeredItem
{
    private float _spreadsUntil;

    public override bool CanFall() => false;
    public override bool CanShadowDrop() => true;

    public override void OnItemCreated(Level currentLevel)
    {
        base.OnItemCreated(currentLevel);
        currentLevel.JellyItemManager.Add(this);
    }

    public override void OnBeforeRemove()
    {
        base.OnBeforeRemove();
        CurrentLevel!.JellyItemManager.Remove(this);
    }

    /// <summary>It never takes two hits in a frame, not even forced.</summary>
    public override bool TryExplode(Hit hit)
    {
        if (!base.TryExplode(hit with { IsForced = false })) return false;
        CurrentLevel!.JellyItemManager.InformJellyExplode();
        return true;
    }

    public override void ReactToUpperFall() => FallListener?.EndFall(FallListener.HitFromAbove);

    /// <summary>Takes a neighbouring cell.</summary>
    public void PlayJellySpread(Cell into)
    {
        if (Time.Seconds < _spreadsUntil) return;
        _spreadsUntil = Time.Seconds + JellyLook.SpreadSeconds;
        var cube = into.CurrentItem as SolidColorItem;
        var (picture, place) = (cube?.CurrentSpriteRenderer.Picture, cube?.Object.Position ?? default);
        cube?.RemoveSelf();
        if (CurrentLevel!.Factory.CreateItemAtCell(ItemType.Jelly, into) is not JellyItem offshoot) return;
        Play(JellyLook.Stretches, lifts: true);
        offshoot.GrowOver(picture, place, into.GetDirectionTo(CurrentCell));
    }

    private void GrowOver(Picture? cube, Vector3 cubePlace, Direction direction)
    {
        swallowed.Picture = cube;
        // it may still have been falling
        swallowed.Object.Position = cubePlace;
        swallowed.Object.LocalMoveTo(Vector3.Zero, 0.1f);
        AudioManager.Play(AudioTag.ItemJelly1);
        var (picture, root, splash, clip) = JellyLook.Spreads(direction);
        tongue.Picture = picture;
        tongue.Object.Parent!.LocalPosition = new(root, 0);
        tongue.Object.Parent.LocalScale = new(direction == Direction.Right ? -1 : 1, 1, 1);
        ParticlePool.PlayParticle(splash, Object.Position);
        Play(clip);
    }
}
