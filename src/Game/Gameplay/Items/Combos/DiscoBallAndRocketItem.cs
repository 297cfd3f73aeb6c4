namespace Lumo.Game.Gameplay;

/// <summary>
/// A disco ball with a rocket or more: each cube of its colour becomes a rocket, and they go off one after the other from
/// the top row down.
/// </summary>
public class DiscoBallAndRocketItem(int ownScore = 1250) : ComboItem(ownScore)
{
    private const float PauseSeconds = 0.7f;

    private readonly List<SpecialItem> _changedItems = [];

    public MatchType EffectiveItemType { get; private set; }

    public override bool ShouldBlockFalls() => false;
    public override bool ShouldRejectFallInside() => false;

    /// <summary>It pays once when it goes off, and once at its end.</summary>
    public override bool CanRaiseScore(Hit hit = default) => true;

    /// <summary>Pause after each of the items that it has made.</summary>
    protected virtual float SecondsBetween => 0;

    protected virtual SpecialItem? CreateSpecialItem(Cell cell)
    {
        var rocket = CurrentLevel!.Factory.CreateRandomRocket(cell.GetFrozenPosition());
        (rocket as HorizontalRocketItem)?.AllowBlockFalls();
        return rocket;
    }

    public override Tween? Merge(MatchGroup group)
    {
        EffectiveItemType = ((DiscoBallItem)group.GetFirstDiscoBall()!).EffectiveItemType;
        CurrentSpriteRenderer.Picture = DiscoBallLook.PictureOf(EffectiveItemType);
        return base.Merge(group);
    }

    protected override IEnumerator<Wait> ExplodeCells()
    {
        yield return Wait.For(new DiscoRays(this, EffectiveItemType).Send(Picture, Change));
        Picture.Active = false;
        OpenCells();
        yield return Wait.Seconds(PauseSeconds);
        _changedItems.Sort(static (a, b) => PlaceOf(a).CompareTo(PlaceOf(b)));
        foreach (var item in _changedItems)
        {
            if (item.CurrentCell is { } cell && cell.HasCellItem()) continue;
            yield return Wait.For(item.StartAutoExplode());
            if (SecondsBetween > 0) yield return Wait.Seconds(SecondsBetween);
        }
        CurrentLevel!.RaiseScore(GetScore() + ComboMergeScores);
    }

    /// <summary>From the top row down, each row from the left. Those that have already gone off come first.</summary>
    private static int PlaceOf(SpecialItem item) => item.CurrentCell is { } cell ? cell.X - cell.Y * 1000 : int.MinValue;

    /// <summary>Puts a special item in the place of a cube.</summary>
    private void Change(Item cube)
    {
        var cell = cube.CurrentCell!;
        CurrentLevel!.DecreaseGoal(cube.GetItemType());
        if (!CurrentLevel.Collectors.TryCollect(cube, cell, hasMerged: false)) cube.RemoveSelf();
        if (CreateSpecialItem(cell) is not { } item) return;
        item.ShouldRecycleInstantly = false;
        item.CanNotJoinToCombo = true;
        cell.CurrentItem = item;
        _changedItems.Add(item);
        CanCastShadowComponent.CastShadowIfPossible(cell);
        item.PopUp();
        ParticlePool.PlayParticle(MergeEffects.RemainingMoveReplaceParticle, cell.GetFrozenPosition());
    }

    /// <summary>Special items that were covered in the meantime stay on the board as ordinary ones.</summary>
    public override void OnBeforeRemove()
    {
        foreach (var item in _changedItems)
        {
            item.CanNotJoinToCombo = false;
            if (item.CurrentCell is null) item.RecycleAutoExplodes();
            else item.ShouldRecycleInstantly = true;
        }
        _changedItems.Clear();
        base.OnBeforeRemove();
    }
}
