namespace Lumo.Game.Gameplay;

/// <summary>
/// Everything that lies on the board. The board asks an item what it can do (CanFall, CanShuffle...) and tells it what
/// happens to it; a kind of item overrides only those answers in which it differs.
/// </summary>
public abstract class Item : Component
{
    private const int DefaultScore = 10;

    private CanCastShadowComponent? _shadowCaster;
    private FallAnimation? _fall;
    private Sequence? _wrongMove;
    private Cell? _currentCell;
    private bool _isCounted, _canRaiseScore = true;

    /// <summary>The kind and the variant that it was made as.</summary>
    public ItemDescription Description { get; set; }

    public virtual ItemType GetItemType() => Description.ItemType;

    // ---- its parts

    /// <summary>The child that holds all that is seen of the item.</summary>
    public abstract SceneObject RelativeContainer { get; init; }

    /// <summary>How its picture takes a fall; null for one that doesn't care.</summary>
    public FallListener? FallListener { get; init; }

    /// <summary>Effects, sounds and pictures of its kind.</summary>
    public ItemResources Resources { get; private set; } = new();

    public Level? CurrentLevel { get; private set; }

    // ---- state

    /// <summary>It has left the board. A cell that still knows it counts as empty.</summary>
    public bool ReCycled { get; private set; }

    public bool IsFalling { get; set => Change(ref field, value); }

    /// <summary>It comes in from above and has not landed yet.</summary>
    public bool FilledNewly { get; set => Change(ref field, value); }

    /// <summary>Number of the frame of the last hit that it took: it takes one in a frame.</summary>
    public int LatestExplode { get; set; }

    /// <summary>Number of the frame in which a cage or wall set it free: neighbours can't hit it in the same one.</summary>
    public int MasterItemExplode { get; set; }

    /// <summary>What has chosen it and will hit it soon: a disco ball, or None.</summary>
    public ExplodeReason ToBeExplodedBy { get; set; }

    /// <summary>Called once when the item leaves the board.</summary>
    public event Action? CleanUpResources;

    /// <summary>The cell that it lies in. The cell's <see cref="Cell.CurrentItem"/> always says the same.</summary>
    public virtual Cell? CurrentCell
    {
        get => _currentCell;
        set
        {
            if (ReferenceEquals(_currentCell, value)) return;
            var old = _currentCell;
            _currentCell = value;
            if (old is not null && ReferenceEquals(old.CurrentItem, this)) old.CurrentItem = null;
            value?.CurrentItem = this;
            OnCellChanged();
        }
    }

    // ---- life

    /// <summary>Makes it the variant that its description asks for, right after it was built or taken from its pool.</summary>
    public virtual void SetUp(ItemFactory factory) { }

    /// <summary>Forgets what happened to it in its last life.</summary>
    public virtual void AfterPoolInit()
    {
        Object.LocalScale = Vector3.One;
        ReCycled = IsFalling = FilledNewly = false;
        LatestExplode = MasterItemExplode = IncomingFireworksRocketCount = 0;
        ToBeExplodedBy = ExplodeReason.None;
        _canRaiseScore = true;
    }

    /// <summary>The whole board stands: the place to look at the neighbours.</summary>
    public virtual void OnBoardBuilt() { }

    /// <summary>It comes into play.</summary>
    public virtual void OnItemCreated(Level currentLevel)
    {
        Resources = ItemResourcesManager.GetResources(GetItemType())!;
        CurrentLevel = currentLevel;
        Count();
        currentLevel.StopRefillIfNeeded(GetItemType());
        if (this is IExplodeAware explodeAware) currentLevel.ExplodeAwareItem.Add(explodeAware);
        if (this is ITouchAware touchAware) currentLevel.TouchAwareItem.Add(touchAware);
    }

    /// <summary>It counts as on the board.</summary>
    protected void Count()
    {
        _isCounted = true;
        CurrentLevel?.IncreaseItemCountOnGrid(GetItemType());
    }

    /// <summary>It counts as on the board no longer. Called by whatever takes it off first; more calls do nothing.</summary>
    public void Uncount()
    {
        if (!_isCounted) return;
        _isCounted = false;
        CurrentLevel?.DecreaseItemCountOnGrid(GetItemType());
    }

    /// <summary>The end of its life on the board, however it came.</summary>
    public virtual void OnBeforeRemove()
    {
        _fall?.CleanMe();
        var cleanUp = CleanUpResources;
        CleanUpResources = null;
        cleanUp?.Invoke();
        Uncount();
        ReCycled = true;
        CurrentCell = null;
        CurrentLevel?.Falls.StartRunning();
    }

    /// <summary>Takes it off the board. Pooled kinds go back to their pool instead.</summary>
    public virtual void RemoveSelf()
    {
        OnBeforeRemove();
        Object.Destroy();
    }

    /// <summary>It lies in another cell, or in none.</summary>
    protected virtual void OnCellChanged()
    {
        if (_currentCell is null) return;
        ChangeSorting(UsualSorting);
        GetShadowCaster()?.Follow();
    }

    private void Change(ref bool flag, bool value)
    {
        if (flag == value) return;
        flag = value;
        _currentCell?.CurrentGrid.Touch();
    }

    // ---- what it is and can do

    public virtual MatchType GetMatchType() => MatchType.None;
    public virtual bool IsSpecialItem() => false;
    public virtual bool CanFall() => true;
    public virtual bool CanShuffle() => false;
    public virtual bool CanBeTapped() => true;

    /// <summary>It is rescued where its column ends, so all below it is in its way.</summary>
    public virtual bool HasToComeDown() => false;

    /// <summary>It has found its way out and is about to set off to its goal.</summary>
    public virtual bool IsLeaving => false;

    /// <summary>It forms groups with others of its colour.</summary>
    public virtual bool CanBeMatchable() => false;

    public virtual bool CanBePaint() => false;
    public virtual bool CanBeCapturedByJelly() => false;
    public virtual bool CanBeInsideBubble() => true;
    public virtual bool CanBeReplacedByPreLevelBooster() => false;
    public virtual bool CanBeEffectedByDiscoBall() => true;
    public virtual bool CanBeExplodedBySpecialItem() => true;
    public virtual bool CanBeExplodedByBooster() => true;
    public virtual bool BoosterAnvilCanBeUsed() => true;
    public virtual bool BoosterBoxingGloveCanBeUsed() => true;
    public virtual bool BoosterHammerCanBeUsed() => true;

    /// <summary>Rockets of fireworks that are of use to it; below 1 when none is.</summary>
    public virtual int GetLayerCount() => 1;

    // ---- hits

    /// <summary>A group of cubes of a colour goes off beside it: is that a hit?</summary>
    public virtual bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => false;

    /// <summary>
    /// Takes a hit; true when that removes the item. It takes only one in a frame, unless forced: kinds with more
    /// to them call this first and go on when it answers true.
    /// </summary>
    public virtual bool TryExplode(Hit hit)
    {
        if (LatestExplode == Time.Frame && !hit.IsForced) return false;
        LatestExplode = Time.Frame;
        return true;
    }

    /// <summary>Takes another item in: cages and walls do.</summary>
    public virtual void Hold(Item inner)
    {
        inner.Object.SetParent(RelativeContainer, keepPlace: false);
        inner.Object.LocalPosition = Vector3.Zero;
    }

    /// <summary>The item that it held, which takes its place.</summary>
    public virtual Item? ExtractSubItem() => null;

    /// <summary>It was set free and has its place.</summary>
    public virtual void OnSubItemCreated() { }

    /// <summary>The item that it holds.</summary>
    public virtual Item? GetSubItem() => null;

    /// <summary>Wears it down to the last layer, for those who take it whole.</summary>
    public virtual void RemoveAllLayers() { }

    /// <summary>A blaster takes it, whatever has hit it in this frame before.</summary>
    public virtual void ExplodeByBlasterItem()
    {
        if (_currentCell is not { } cell || CurrentLevel is null) return;
        LatestExplode = 0;
        cell.CurrentGrid.ExplodeCell(cell, new Hit { IsForced = true });
    }

    // ---- points

    public virtual int GetScore() => DefaultScore;

    /// <summary>Whether a hit pays its points by itself; otherwise whoever hits it adds them to a sum.</summary>
    public virtual bool CanRaiseScore(Hit hit = default) => _canRaiseScore && !hit.PaysIntoSum;

    /// <summary>A blaster has paid for it.</summary>
    public void PreventRaiseScore() => _canRaiseScore = false;

    /// <summary>Hits that only wear it down pay too.</summary>
    public virtual bool CanGenerateScoreOnEachTryExplode() => false;

    /// <summary>It pays also when it removes itself.</summary>
    public virtual bool CanGenerateScoreWithoutExplode() => false;

    public virtual bool CanGenerateScoreThisTurn() => true;

    // ---- ways off the board

    /// <summary>An icon of it flies to the goal.</summary>
    public virtual bool CanBeCollectedWithAnimation() => false;

    public virtual void StartExplode()
    {
        StopOtherAnimations();
        PlayExplodeAudio();
        PlayOnExplodeStartedAnimation();
        RemoveSelf();
    }

    public virtual void StartCollect()
    {
        StopOtherAnimations();
        Uncount();
        GetCollectItem().StartAnimation();
        PlayExplodeAudio();
        PlayOnExplodeStartedAnimation();
        RemoveSelf();
    }

    /// <summary>What flies to the goal.</summary>
    public virtual CollectAnimation GetCollectItem() =>
        CollectAnimation.Generic.Spawn<CollectAnimation>(Object.Position).Prepare(CurrentLevel!, GetItemType(), GetSorting(), null, _currentCell!);

    public virtual void PlayExplodeAudio() => AudioManager.Play(AudioTag.ClassicExplode);

    public virtual void PlayOnExplodeStartedAnimation() { }

    public void StopOtherAnimations()
    {
        StopWrongMove();
        _fall?.Cancel();
    }

    // ---- falls

    /// <summary>Sends it down to a cell.</summary>
    public void AppendFallAnimation(Cell targetCell)
    {
        StopWrongMove();
        _fall ??= new FallAnimation(this);
        _fall.AppendFallTo(targetCell);
    }

    /// <summary>It falls on by another cell.</summary>
    public virtual void OnFallUpdated() { }

    public virtual void OnFallEnded() { }

    /// <summary>Another item has landed on it.</summary>
    public virtual void ReactToUpperFall() { }

    // ---- looks

    /// <summary>Its place in the order of drawing while nothing lifts it out of its cell.</summary>
    public virtual Sorting UsualSorting => Sorting.OfRow(_currentCell!.Y);

    public abstract void ChangeSorting(Sorting sorting);
    public abstract Sorting GetSorting();

    /// <summary>Lifts it above its row for a while.</summary>
    public virtual void BringToFront() { }

    public virtual void SendToBack() { }

    /// <summary>Brings its looks in line with its state.</summary>
    public virtual void UpdateView() { }

    public virtual bool CanCastShadow() => false;

    /// <summary>Shadows may fall on it.</summary>
    public virtual bool CanShadowDrop() => false;

    public CanCastShadowComponent? GetShadowCaster() => CanCastShadow() ? _shadowCaster ??= Get<CanCastShadowComponent>() : null;

    /// <summary>Shakes its head: a tap on it is no move.</summary>
    public virtual void PlayWrongMove()
    {
        StopWrongMove();
        AudioManager.Play(AudioTag.InvalidTap);
        const float quick = 0.035f;
        _wrongMove = new Sequence().Append(Turn(15, quick)).Join(RelativeContainer.ScaleTo(0.93f, quick));
        _wrongMove.Append(Turn(-15, 2 * quick)).Append(Turn(0, quick)).Append(Turn(15, quick)).Append(Turn(-15, 2 * quick));
        _wrongMove.Append(Turn(0, quick)).Join(RelativeContainer.ScaleTo(1, quick));

        Tween Turn(float angle, float seconds) => RelativeContainer.TurnTo(angle, seconds);
    }

    private void StopWrongMove()
    {
        _wrongMove?.Kill(complete: true);
        _wrongMove = null;
    }

    // ---- shuffles

    /// <summary>Moves it to a new cell; on the way it is drawn as part of its old row.</summary>
    public void DoShuffleAnimation(Cell targetCell, Cell oldReference)
    {
        CurrentCell = targetCell;
        ChangeSorting(Sorting.OfRow(oldReference.Y));
        Object.GetOrAdd<ShuffleAnimation>().ShuffleWith(this, targetCell);
    }

    // ---- things that cover a cell

    /// <summary>The cell that it covers.</summary>
    public virtual Cell? GetMasterCell() => null;

    public virtual void SetMasterCell(Cell masterCell) { }

    /// <summary>An item falls away behind it or comes to rest there.</summary>
    public virtual void UpdateOnFallBehind() { }

    // ---- fireworks

    /// <summary>Rockets of fireworks on their way to it.</summary>
    public int IncomingFireworksRocketCount { get; set; }

    /// <summary>Rank among the targets of fireworks, 0 first; -1 when it is none.</summary>
    public virtual int GetFireworksPriority()
    {
        var hitsToTake = GetLayerCount() + (_currentCell is { HasBubble: true } ? 1 : 0);
        return IncomingFireworksRocketCount >= hitsToTake ? -1 : 0;
    }

    /// <summary>One more rocket is on its way. Returns its rank from now on.</summary>
    public virtual int SelectedByFireworks()
    {
        IncomingFireworksRocketCount++;
        return GetFireworksPriority();
    }

    /// <summary>Hits that each rocket deals.</summary>
    public virtual int GetHitsOfFireworks() => 1;

    public virtual void HitByFireworks() => IncomingFireworksRocketCount = Math.Max(0, IncomingFireworksRocketCount - 1);

    /// <summary>The item that the rocket follows; null when it aims at the cell.</summary>
    public virtual Item? GetFireworksTarget() => this;

    public virtual Vector2 GetFireworksPositionOffset() => Vector2.Zero;
}
