namespace Lumo.Game.Gameplay;

/// <summary>
/// Lets one jelly spread after every turn that hit none. A turn of special items ends when the last of them has,
/// so they are counted here too.
/// </summary>
public sealed class JellyManager(Level level)
{
    private readonly List<JellyItem> _items = [];
    private readonly List<(JellyItem From, Cell To)> _candidates = [], _hintedCandidates = [];
    private int _explodedAtMovesLeft = int.MinValue;
    private bool _explodedInChain;

    /// <summary>Special items that still work.</summary>
    public int SpecialItemsInAction { get; private set; }

    public bool AreThereSpecialItemsInAction() => SpecialItemsInAction > 0;

    /// <summary>No more spreading.</summary>
    private bool IsAsGoodAsWon => level.LevelWon || level.IsGoalsCompleted();

    /// <summary>A new jelly, which also has to be cleared.</summary>
    public void Add(JellyItem jelly)
    {
        _items.Add(jelly);
        level.IncreaseGoal(ItemType.Jelly);
    }

    public void Remove(JellyItem jelly) => _items.Remove(jelly);

    /// <summary>A jelly was hit, so none spreads in this turn.</summary>
    public void InformJellyExplode()
    {
        if (!AreThereSpecialItemsInAction()) _explodedAtMovesLeft = level.MovesLeft;
    }

    /// <summary>One more special item works; <see cref="SpecialItemEnded"/> has to follow.</summary>
    public void WaitSpecialItem() => SpecialItemsInAction++;

    public void SpecialItemEnded(bool jellyExploded)
    {
        _explodedInChain |= jellyExploded;
        SpecialItemsInAction--;
        if (SpecialItemsInAction > 0) return;
        if (!_explodedInChain && !IsAsGoodAsWon)
        {
            SpreadWithoutControl();
            _explodedAtMovesLeft = level.MovesLeft;
        }
        _explodedInChain = false;
    }

    /// <summary>The end of a turn.</summary>
    public void Spread()
    {
        if (!IsAsGoodAsWon && !AreThereSpecialItemsInAction() && level.MovesLeft != _explodedAtMovesLeft) SpreadWithoutControl();
    }

    /// <summary>Boosters cost no move: a jelly that one has hit must not hold up the turn that follows.</summary>
    public void ResetExplodeCounter() => _explodedAtMovesLeft = int.MinValue;

    private void SpreadWithoutControl()
    {
        if (_items.Count == 0) return;
        _candidates.Clear();
        _hintedCandidates.Clear();
        foreach (var jelly in _items)
        {
            if (jelly.CurrentCell is not { } cell || cell.HasCellItem()) continue;
            foreach (var neighbour in cell.GetCachedNeigbours(includeCorners: false)) Consider(jelly, neighbour);
        }
        // cubes that would make a special item go last
        var choices = _candidates.Count > 0 ? _candidates : _hintedCandidates;
        if (choices.Count == 0) return;
        var (from, to) = Chance.Play.Pick(choices);
        from.PlayJellySpread(to);
    }

    private void Consider(JellyItem jelly, Cell neighbour)
    {
        if (neighbour.HasCellItem()) return;
        if (!neighbour.HasItem) _candidates.Add((jelly, neighbour));
        else if (neighbour.CurrentItem is SolidColorItem cube && cube.CanBeCapturedByJelly() && !neighbour.ReservedForGeneratorItem)
            (cube.IsHinted ? _hintedCandidates : _candidates).Add((jelly, neighbour));
    }
}
