namespace Lumo.Game.Gameplay;

/// <summary>
/// Puts special items onto a board that stands still: those that the player has chosen for a level, those that come for
/// free, and those that come with more moves. Each drops onto an ordinary item and takes its place; while a tutorial
/// explains the level, they just stand there.
/// </summary>
public static class PreLevelItems
{
    private const float LandingSeconds = 0.38f;

    /// <param name="level">The level.</param>
    /// <param name="paid">Those to be paid for once they have a place.</param>
    /// <param name="free">These go first.</param>
    public static void Place(Level level, IReadOnlyList<ItemType> paid, IReadOnlyList<ItemType> free)
    {
        var cells = FindCells(level);
        ItemType[] items = [.. free, .. paid];
        var count = Math.Min(items.Length, cells.Count);
        if (count == 0) return;
        var all = new Sequence().Of(level.Falls);
        var start = 0f;
        for (var i = 0; i < count; i++)
        {
            if (i > 0) start += MathF.Max(0.25f, 0.4f - 0.03f * i);
            if (Drop(level, items[i], cells[i]) is { } drop) all.Insert(start, drop);
            LogManager.Debug(LogTags.LevelBuilder, "Populating prelevel item:{0} ", items[i]);
        }
        Routine.InScene(WaitForLandings(level, all));
        foreach (var item in items[Math.Min(free.Count, count)..count]) level.Host.PayForItem(item);
    }

    /// <summary>No taps and no falls until all have landed.</summary>
    private static IEnumerator<Wait> WaitForLandings(Level level, Sequence all)
    {
        using (level.Falls.HoldBoard()) yield return all;
    }

    /// <summary>All cells that can take one, by chance. Cubes that would make a special item themselves come last.</summary>
    private static List<Cell> FindCells(Level level)
    {
        var cells = level.CurrentGrid.WalkOnExistings()
            .Where(static cell => cell.HasItem && !cell.HasCellItem() && cell.CurrentItem!.CanBeReplacedByPreLevelBooster())
            .Where(cell => !Lessons.Needs(level.LevelNo, cell))
            .ToLookup(static cell => cell.CurrentItem is SolidColorItem { IsHinted: true });
        List<Cell> plain = [.. cells[false]], marked = [.. cells[true]];
        Chance.Play.Shuffle(plain);
        Chance.Play.Shuffle(marked);
        return [.. plain, .. marked];
    }

    private static Sequence? Drop(Level level, ItemType type, Cell cell)
    {
        var color = cell.CurrentItem!.GetMatchType();
        if (color == MatchType.None) color = (MatchType)Chance.Play.Range(0, 6);
        if (level.Factory.CreateSpecialItem(type, color, cell.GetFrozenPosition(), cell) is not { } item) return null;
        if (level.Tutorial is not null)
        {
            Replace(cell, item);
            return null;
        }
        item.BringToFront();
        item.Object.LocalScale = new Vector3(3.5f);
        var sprite = item.CurrentSpriteRenderer;
        sprite.Alpha = 0;
        // a bomb's fuse would burn where none is yet
        item.Picture.Active = false;
        return new Sequence()
            .CallAt(0, () => item.Picture.Active = true)
            .Append(item.Object.ScaleTo(0.7f, LandingSeconds).Ease(Ease.InCubic))
            .Append(item.Object.ScaleTo(1.15f, 0.1f).Ease(Ease.OutSine))
            .Append(item.Object.ScaleTo(0.925f, 0.1f).Ease(Ease.InOutSine))
            .Append(item.Object.ScaleTo(1, 0.1f).Ease(Ease.InOutSine))
            .Insert(0, sprite.FadeTo(1, LandingSeconds).Ease(Ease.InOutSine))
            .CallAt(LandingSeconds, () => Land(item, cell));
    }

    private static void Replace(Cell cell, SpecialItem item)
    {
        var replaced = cell.CurrentItem;
        cell.CurrentItem = item;
        replaced?.RemoveSelf();
        CanCastShadowComponent.CastShadowIfPossible(cell);
    }

    private static void Land(SpecialItem item, Cell cell)
    {
        Replace(cell, item);
        ParticlePool.PlayParticle(MoveEffects.SpecialItemPlaceParticle, cell.GetFrozenPosition());
        AudioManager.Play(AudioTag.SpecialItemPlace);
    }
}
