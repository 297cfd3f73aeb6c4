namespace Lumo.Game.Gameplay;

/// <summary>
/// A weighted list of items. What falls into the board is drawn from groups, and so are the items on group tiles,
/// in barrels and in easter eggs.
/// </summary>
public sealed class ItemGroup
{
    private readonly GroupCondition[] _conditions;
    private readonly (ItemType Item, int Weight)[] _barrel;
    private readonly int[] _barrelWeights;
    private (ItemDescription Item, int Ratio)[] _choices;
    private int[] _weights;
    private Level? _level;
    private int _turn, _generatedThisTurn, _lastIntervalDrop;

    /// <summary>Malformed numbers in the group end in a <see cref="FormatException"/>.</summary>
    public ItemGroup(GroupMetaData group, GroupId id)
    {
        GroupId = id;
        Ratio = group.Ratio;
        UseForDrop = group.UseForDrop == 1;
        DropInterval = group.DropInterval;
        GeneratePerTurn = group.GeneratePerTurn;
        DropPosList = [.. group.DropPosList];
        ItemIds = [.. group.Items.Select(static item => (TiledEditorId)item.Id)];
        _barrel = [.. BarrelWeights.Read(group.BarrelWeights)];
        _barrelWeights = Statistics.ConvertToWeightedArray(_barrel.Select(static entry => entry.Weight));
        _choices = [.. group.Items.Select(static item => (Describe(item), item.Ratio == 0 ? 1 : item.Ratio))];
        _weights = Statistics.ConvertToWeightedArray(_choices.Select(static choice => choice.Ratio));
        _conditions = [.. group.Conditions.Select(ReadCondition).OfType<GroupCondition>()];
    }

    public GroupId GroupId { get; }

    /// <summary>Weight among the groups that fill a column.</summary>
    public int Ratio { get; }

    /// <summary>The group feeds what falls into the board.</summary>
    public bool UseForDrop { get; }

    /// <summary>The columns that it feeds; empty for all.</summary>
    public IReadOnlyList<int> DropPosList { get; }

    /// <summary>Above 0: it drops one item each time that more than so many items have exploded.</summary>
    public int DropInterval { get; }

    public bool IsIntervalGroup => DropInterval > 0;

    /// <summary>Most items in one turn; 0 for no limit.</summary>
    public int GeneratePerTurn { get; }

    /// <summary>The tiles of all choices, also of those that have stopped.</summary>
    public IReadOnlyList<TiledEditorId> ItemIds { get; }

    public bool HasAvailableItemTypes => _choices.Length > 0;

    /// <summary>Groups that feed the board ask the level for turns and counts.</summary>
    public void SetCurrentLevel(Level level) => _level = level;

    /// <summary>Whether it may give an item now.</summary>
    public bool CanFall()
    {
        if (!HasAvailableItemTypes || _level == null) return false;
        if (_turn != _level.TurnNo)
        {
            _turn = _level.TurnNo;
            _generatedThisTurn = 0;
        }
        foreach (var condition in _conditions)
            if (!condition.IsMet(_level.ItemCounts))
                return false;
        return GeneratePerTurn == 0 || _generatedThisTurn < GeneratePerTurn;
    }

    /// <summary>The next item to fall into the board, or none.</summary>
    public ItemDescription GetItemDescription()
    {
        if (!CanFall() || Draw() is not { Ready: true } choice) return default;
        var tile = ItemKinds.Of(choice.ItemType).FallsAs switch
        {
            FallingTile.Own => choice.TiledEditorId,
            FallingTile.Any => Chance.Play.Pick([.. ItemIds.Where(tile => tile.AsItemType() == choice.ItemType)]),
            _ => TiledEditorId.None,
        };
        _generatedThisTurn++;
        return new ItemDescription(choice.ItemType, tile, choice.Properties, GroupId);
    }

    /// <summary>A drawn kind of item; None when nothing is left.</summary>
    public ItemType GetRandomItemType() => HasAvailableItemTypes ? Draw().ItemType : ItemType.None;

    /// <summary>A drawn tile for a cell; used only while the board is built, when nothing has stopped yet.</summary>
    public TiledEditorId GetRandomTiledId() => HasAvailableItemTypes ? Draw().TiledEditorId : TiledEditorId.None;

    /// <summary>What a barrel of this group hides.</summary>
    public ItemType GetRandomBarrelItemType()
    {
        var drawn = Chance.Play.PickWeighted(_barrelWeights);
        return drawn < 0 ? ItemType.None : _barrel[drawn].Item;
    }

    /// <summary>Gives no more items of a kind, for good.</summary>
    public void StopItemGeneration(ItemType type)
    {
        _choices = [.. _choices.Where(choice => choice.Item.ItemType != type)];
        _weights = Statistics.ConvertToWeightedArray(_choices.Select(static choice => choice.Ratio));
    }

    /// <summary>Whether enough items have exploded since the last drop; if so, the count starts anew.</summary>
    public bool IsIntervalCompleted(int exploded)
    {
        if (DropInterval >= exploded - _lastIntervalDrop) return false;
        _lastIntervalDrop = exploded;
        return true;
    }

    private ItemDescription Draw()
    {
        var drawn = Chance.Play.PickWeighted(_weights);
        return drawn < 0 ? default : _choices[drawn].Item;
    }

    private static ItemDescription Describe(TiledObjectMetaData item) =>
        new(((TiledEditorId)item.Id).AsItemType(), (TiledEditorId)item.Id, new ItemProperties(item.Properties));

    private static GroupCondition? ReadCondition(MapFieldEntry entry)
    {
        var condition = GroupCondition.Read(entry);
        if (condition == null) LogManager.Error(LogTags.ItemGroup, "Cannot create condition. Unknown condition: {0}", entry.Key?.ToLowerInvariant());
        return condition;
    }
}
