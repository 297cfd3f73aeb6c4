namespace Lumo.Game.Gameplay;

/// <summary>
/// A piece of a wall, which may hide an item. Pieces that touch make one wall: the first of them holds the dynamite and
/// collects for all. When that has counted down, the whole wall goes and sets free what was behind it.
/// </summary>
public sealed class WallItem : CollectorItem
{
    private const float SettleSeconds = 0.5f;

    private List<WallItem>? _wall;
    private Dynamite? _dynamite;
    private Item? _hidden;

    /// <summary>What tells it from its neighbours, and the bricks that it shares with the piece below.</summary>
    public required Sprite Mark { get; init; }
    public required Sprite Joint { get; init; }

    public override Vector3 CollectTarget => _dynamite!.Object.Position;
    public override bool CanBeTapped() => false;
    public override bool BoosterAnvilCanBeUsed() => false;
    public override bool BoosterBoxingGloveCanBeUsed() => false;
    public override bool CanShadowDrop() => true;
    public override void PlayWrongMove() { }

    // ---- what it hides

    public override void Hold(Item inner)
    {
        base.Hold(inner);
        inner.Object.Active = false;
        _hidden = inner;
    }

    /// <summary>None any more when it was a piece of a stone that has crumbled.</summary>
    public override Item? GetSubItem() => _hidden is { ReCycled: false } ? _hidden : null;

    public override Item? ExtractSubItem()
    {
        if (GetSubItem() is not { } hidden) return null;
        hidden.Object.Active = true;
        hidden.MasterItemExplode = Time.Frame;
        return hidden;
    }

    // ---- the wall

    /// <summary>The first piece that is asked gathers all others.</summary>
    public override void OnBoardBuilt()
    {
        if (_wall is not null) return;
        List<WallItem> wall = [.. HalyardGrid.FindShape(CurrentCell!, PieceIn).Values];
        foreach (var piece in wall)
        {
            piece._wall = wall;
            WallLook.Join(piece, piece.HasBeside);
            piece.CurrentCell!.HideBubble();
        }
        var (left, right) = (wall.Min(static piece => piece.Object.LocalPosition.X), wall.Max(static piece => piece.Object.LocalPosition.X));
        var (bottom, top) = (wall.Min(static piece => piece.Object.LocalPosition.Y), wall.Max(static piece => piece.Object.LocalPosition.Y));
        _dynamite = Dynamite.Hang(this, new Vector2(left + right, bottom + top) / 2 + Properties.Offset, Properties.Scale);
        _dynamite.Show(Missing);
        CurrentLevel!.Collectors.Register(this);
    }

    private bool HasBeside(Direction direction) => CurrentCell!.CurrentGrid.GetCellWithDirection(CurrentCell, direction) is { } cell && PieceIn(cell) is not null;

    private WallItem? PieceIn(Cell cell) => cell.CurrentItem is WallItem piece && piece.Properties.WallGroup == Properties.WallGroup ? piece : null;

    // ---- cubes

    protected override void ShowArrival(bool isFirst, bool isLast)
    {
        AudioManager.Play(AudioTag.ItemWallCollect);
        _dynamite!.Take(Missing);
    }

    protected override IEnumerator<Wait> GoOff()
    {
        var cells = _wall!.ConvertAll(static piece => piece.CurrentCell!);
        yield return _dynamite!.CountDown();
        CurrentLevel!.CurrentLevelBuilder.Shake(0.4f, 0.2f, 0.2f);
        foreach (var cell in cells) cell.CurrentGrid.ExplodeCell(cell);
        foreach (var cell in cells) SetFree(cell);
        yield return Wait.Seconds(SettleSeconds);
    }

    private static void SetFree(Cell cell)
    {
        cell.ShowHiddenBubble();
        if (cell.CurrentItem is not { } item) return;
        item.Object.LocalPosition = cell.GetFrozenLocalPosition();
        item.UpdateView();
        // it has neighbours now
        item.OnBoardBuilt();
    }

    public override void PlayExplodeAudio() => Resources.Hits[0].PlaySound();
    public override void PlayOnExplodeStartedAnimation() => PlayEffect(Resources.Hits[0]);

    public override void OnBeforeRemove()
    {
        base.OnBeforeRemove();
        _dynamite?.Object.Destroy();
    }
}
