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
    private bool _isLifted;

    public sealed override SceneObject RelativeContainer { get; init; } = new("Relative");

    /// <summary>Its parts. Where they overlap, those with the higher order lie in front.</summary>
    public SceneObject Picture { get; } = new("Picture", part: Whole);

    /// <summary>The colour of what flies off it, or null for that of the effects themselves.</summary>
    protected virtual Color? EffectColor => null;

    /// <summary>Makes it whole, once its parts are there.</summary>
    public SceneObject Build()
    {
        RelativeContainer.Add(FallListener is { } listener ? new SceneObject("Landing") { listener, Picture } : Picture);
        var built = new SceneObject { this, _group, _animator, RelativeContainer };
        if (CanCastShadow()) CanCastShadowComponent.AddTo(this, Picture.GetBelow<Sprite>()!);
        _animator.Completed += _ => SendToBack();
        return built;
    }

    /// <summary>Shows and sounds what has happened to it.</summary>
    protected void React(Reaction reaction)
    {
        reaction.PlaySound();
        PlayEffect(reaction);
        Play(reaction.Clip, reaction.Lifts);
    }

    protected void PlayEffect(Reaction reaction)
    {
        if (reaction.Effect is { } effect && ParticlePool.PlayParticle(effect, Object.Position) is { } player && EffectColor is { } color)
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
        if (_isLifted) return;
        _group.Layer = sorting.Layer;
        _group.Order = sorting.Order;
    }

    public sealed override Sorting GetSorting() => new(_group.Layer, _group.Order);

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
