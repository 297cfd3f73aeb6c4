namespace Lumo.Game.Gameplay;

/// <summary>
/// An item put together from parts. They are drawn as one, and clips can move them:
/// <code>
/// new LightBulbItem
/// {
///     FallListener = new SquashAndStrechOnFall(),
///     Picture = { new Sprite(Art.Items.LightBulb), new SceneObject("Light", part: Light) { new Sprite(Art.Items.LightBulbOn) } },
/// }.Build()
/// </code>
/// </summary>
public abstract class AnimatedItem : Item
{
    /// <summary>All that is seen of an item, for clips that squash or turn it as a whole.</summary>
    public static readonly Part Whole = new("Whole");

    private readonly SortingGroup _group = new();
    private readonly Animator _animator = new();
    private StandInItem[] _standIns = [];
    private bool _isLifted;

    public sealed override SceneObject RelativeContainer { get; init; } = new("Relative");

    /// <summary>Its parts. Where they overlap, those with the higher order lie in front.</summary>
    public SceneObject Picture { get; } = new("Picture", part: Whole);

    /// <summary>The colour of what flies off it: its own, or null for that of the effects themselves.</summary>
    protected virtual Color? EffectColor => Description.Color == MatchType.None ? null : EffectColors.Of(Description.Color);

    /// <summary>What it does while nothing happens to it: a looping clip, or null.</summary>
    protected virtual Clip? Idle => null;

    /// <summary>Makes it whole, once its parts are there.</summary>
    public SceneObject Build()
    {
        RelativeContainer.Add(FallListener is { } listener ? new SceneObject("Landing") { listener, Picture } : Picture);
        var built = new SceneObject { this, _group, _animator, RelativeContainer };
        _standIns = Array.ConvertAll(FurtherCells, _ => new StandInItem(this));
        foreach (var standIn in _standIns) built.Add(new SceneObject("StandIn") { standIn, standIn.RelativeContainer });
        if (CanCastShadow())
            foreach (var item in (Item[])[this, .. _standIns]) CanCastShadowComponent.AddTo(item, Picture.GetBelow<Sprite>()!);
        _animator.Completed += _ =>
        {
            SendToBack();
            StayIdle(from: 0);
        };
        return built;
    }

    protected override void OnStart() => StayIdle(from: Chance.Looks.Value);

    private void StayIdle(float from)
    {
        if (Idle is { } idle && !ReferenceEquals(idle, _animator.Current)) _animator.Play(idle, from);
    }

    // ---- its cells

    /// <summary>The cells that it covers besides its own, as columns to the right and rows up.</summary>
    protected virtual (int X, int Y)[] FurtherCells => [];

    /// <summary>Its middle in the world.</summary>
    public Vector3 Middle => Object.Position + new Vector3(GetFireworksPositionOffset(), 0);

    public sealed override Vector2 GetFireworksPositionOffset()
    {
        var middle = Vector2.Zero;
        foreach (var (x, y) in FurtherCells) middle += new Vector2(x, y);
        return middle / (FurtherCells.Length + 1);
    }

    protected override void OnCellChanged()
    {
        base.OnCellChanged();
        if (_standIns.Length == 0) return;
        RelativeContainer.LocalPosition = new(GetFireworksPositionOffset(), 0);
        for (var i = 0; i < _standIns.Length; i++)
        {
            var (x, y) = FurtherCells[i];
            _standIns[i].Object.LocalPosition = new(x, y, 0);
            _standIns[i].CurrentCell = CurrentCell is { } cell ? cell.CurrentGrid.CellAt(cell.X + x, cell.Y + y) : null;
        }
    }

    public override void OnFallEnded()
    {
        foreach (var standIn in _standIns)
            if (standIn.CurrentCell is { } cell)
                CanCastShadowComponent.CastShadowIfPossible(cell);
    }

    /// <summary>Shows and sounds what has happened to it, or to something at a place on it.</summary>
    protected void React(Reaction reaction, Vector3? at = null)
    {
        reaction.PlaySound();
        PlayEffect(reaction, at);
        Play(reaction.Clip, reaction.Lifts);
    }

    protected void PlayEffect(Reaction reaction, Vector3? at = null)
    {
        if (reaction.Effect is { } effect && ParticlePool.PlayParticle(effect, at ?? Middle) is { } player && EffectColor is { } color)
            player.SetColor(color);
    }

    /// <summary>Starts a clip. What the last one has left on its way arrives at once.</summary>
    /// <param name="clip">The clip.</param>
    /// <param name="lifts">The item stands before all rows meanwhile.</param>
    protected void Play(Clip clip, bool lifts = false)
    {
        if (_animator is { IsPlaying: true, Current: { } last }) _animator.Play(last, from: 1);
        if (lifts) BringToFront();
        _animator.Play(clip);
    }

    /// <summary>Brings its parts to where a clip leaves them.</summary>
    protected void Stand(Clip clip) => _animator.Play(clip, from: 1);

    // ---- order of drawing

    public sealed override void ChangeSorting(Sorting sorting)
    {
        if (!_isLifted) _group.Sorting = sorting;
    }

    public sealed override Sorting GetSorting() => _group.Sorting;

    public override void BringToFront()
    {
        ChangeSorting(Sorting.AboveRows(CurrentCell?.Y ?? 0));
        _isLifted = true;
    }

    public override void SendToBack()
    {
        if (!_isLifted) return;
        _isLifted = false;
        OnCellChanged();
    }
}
