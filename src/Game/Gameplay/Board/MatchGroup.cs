namespace Lumo.Game.Gameplay;

/// <summary>Touching items that go off together, and what they make of it.</summary>
public sealed class MatchGroup
{
    private const int SpecialItemSize = 5;

    /// <summary>The cells in the order in which they were found, the first one tapped.</summary>
    public List<Cell> AllCells { get; } = new(10);

    /// <summary>Where the search started.</summary>
    public Cell? ClickedCell { get; private set; }

    /// <summary>The colour of the item there.</summary>
    public MatchType MatchType { get; private set; } = MatchType.None;

    public int Size => AllCells.Count;
    public bool CanMatchExplode => Size >= 2;
    public bool CanGenerateSpecialItem => Size >= SpecialItemSize;

    /// <summary>Two or more special items touch.</summary>
    public bool CanGenerateCombo => ComboType != ItemType.None;

    /// <summary>What the special items make together; the strongest pair decides.</summary>
    public ItemType ComboType { get; private set; }

    /// <summary>What so many cubes leave behind.</summary>
    public ItemType SpecialItemType { get; private set; }

    /// <summary>Points of all items; the explosion adds to it.</summary>
    public int Score { get; set; }

    /// <summary>Some item has not come to rest yet.</summary>
    public bool AtLeastOneFalling { get; private set; }

    public void Init(Cell cell)
    {
        AllCells.Clear();
        ClickedCell = cell;
        MatchType = cell.CurrentItem?.GetMatchType() ?? MatchType.None;
        Score = 0;
        AtLeastOneFalling = false;
        ComboType = SpecialItemType = ItemType.None;
    }

    /// <summary>Works out what the cells found amount to.</summary>
    public void Summarize()
    {
        var (discoBalls, bombs, rockets) = (0, 0, 0);
        foreach (var cell in AllCells)
        {
            if (!cell.HasItem) continue;
            var item = cell.CurrentItem!;
            AtLeastOneFalling |= item.IsFalling || item.FilledNewly;
            Score += item.GetScore();
            switch (item.GetItemType())
            {
                case ItemType.DiscoBall: discoBalls++; break;
                case ItemType.Bomb: bombs++; break;
                case ItemType.Rocket: rockets++; break;
            }
        }
        SpecialItemType = Size switch
        {
            < 4 => ItemType.None,
            <= 6 => ItemType.Rocket,
            <= 8 => ItemType.Bomb,
            _ => ItemType.DiscoBall,
        };
        if (discoBalls + bombs + rockets >= 2) ComboType = ComboOf(discoBalls, bombs, rockets);
    }

    /// <summary>Gives a combo of a disco ball its colour.</summary>
    public Item? GetFirstDiscoBall() =>
        AllCells.Find(static cell => cell.CurrentItem?.GetItemType() == ItemType.DiscoBall)?.CurrentItem;

    private static ItemType ComboOf(int discoBalls, int bombs, int rockets) => (discoBalls, bombs, rockets) switch
    {
        ( >= 2, _, _) => ItemType.DoubleDiscoBall,
        (1, >= 1, _) => ItemType.DiscoBallAndBomb,
        (1, _, _) => ItemType.DiscoBallAndRocket,
        (_, >= 2, _) => ItemType.DoubleBomb,
        (_, 1, _) => ItemType.RocketAndBomb,
        _ => ItemType.DoubleRocket,
    };

    public override string ToString() =>
        $"[MatchGroup: ClickedCell={ClickedCell}, Size={Size}, MatchType={MatchType}, CanExplode={CanMatchExplode}]";
}
