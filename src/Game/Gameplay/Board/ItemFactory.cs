namespace Lumo.Game.Gameplay;

/// <summary>Makes every item of a level.</summary>
public sealed class ItemFactory(Level level, SceneObject itemContainer)
{
    public Level Level => level;

    public event Action<ItemType>? SpecialItemMade;

    /// <summary>The item that a description stands for, in its cage or behind its wall; null when there is no such kind.</summary>
    public Item? CreateItem(ItemDescription description)
    {
        var item = Make(description);
        if (item == null || description.Properties is not { } properties) return item;
        if (properties.HasFrame) item = Enclose(item, ItemType.Cage, properties);
        if (properties.WallGroup != null && item is not WallItem) item = Enclose(item, ItemType.Wall, properties);
        return item;
    }

    /// <summary>Puts a new item of a kind into a cell; null when there is no such kind.</summary>
    public Item? CreateItemAtCell(ItemType type, Cell cell)
    {
        if (Make(new ItemDescription(type)) is not { } item) return null;
        Place(item, cell);
        return item;
    }

    /// <summary>Covers a cell with something that takes the hits for whatever falls into it.</summary>
    public void CoverCell(ItemType type, Cell cell)
    {
        if (Make(new ItemDescription(type)) is not { } cover) return;
        cover.Object.LocalPosition = cell.GetFrozenLocalPosition();
        cell.AddCellItem(cover);
    }

    /// <summary>Puts an item into a cell, where it stands still.</summary>
    public static void Place(Item item, Cell cell)
    {
        cell.CurrentItem = item;
        item.Object.LocalPosition = cell.GetFrozenLocalPosition();
    }

    // ---- special items

    public SpecialItem? CreateHorizantalRocket(Vector3 position) => CreateAt(position, ItemType.Rocket, TiledEditorId.RocketHorizantal);

    public SpecialItem? CreateVerticallRocket(Vector3 position) => CreateAt(position, ItemType.Rocket, TiledEditorId.RocketVertical);

    public SpecialItem? CreateRandomRocket(Vector3 position) =>
        Chance.Play.Range(0, 10) > 4 ? CreateVerticallRocket(position) : CreateHorizantalRocket(position);

    /// <summary>What a group of cubes leaves in a cell.</summary>
    public SpecialItem? CreateSpecialItem(ItemType type, MatchType color, Vector3 position, Cell cell) => type == ItemType.Rocket
        ? Lessons.WayOfRocket(level, cell) switch
        {
            Direction.Up => CreateVerticallRocket(position),
            Direction.Right => CreateHorizantalRocket(position),
            _ => CreateRandomRocket(position),
        }
        : CreateSpecialItemWithoutCell(type, color, position);

    /// <summary>A rocket, bomb or disco ball; a disco ball without a colour takes one of the level's.</summary>
    public SpecialItem? CreateSpecialItemWithoutCell(ItemType type, MatchType color, Vector3 position)
    {
        switch (type)
        {
            case ItemType.Rocket:
                return CreateRandomRocket(position);
            case ItemType.Bomb:
                return CreateAt(position, type, TiledEditorId.Bomb);
            case ItemType.DiscoBall:
                if (color == MatchType.None) color = GetRandomMatchType();
                return CreateAt(position, type, color == MatchType.None ? TiledEditorId.None : TiledEditorId.DiscoBallColor1 + (int)color);
            default:
                LogManager.Error(LogTags.LevelBuilder, "Can not build special item. Unknown type:{0}", type);
                return null;
        }
    }

    /// <summary>What a group of special items becomes.</summary>
    public ComboItem? CreateComboItem(MatchGroup group, Vector3 position) =>
        CreateAt(position, group.ComboType, TiledEditorId.None) as ComboItem;

    /// <summary>A colour that the level has; None before the first cube.</summary>
    public MatchType GetRandomMatchType() => level.MatchTypes.Count == 0 ? MatchType.None : Chance.Play.Pick(level.MatchTypes);

    // ---- making

    private SpecialItem? CreateAt(Vector3 position, ItemType type, TiledEditorId tile)
    {
        var item = CreateItem(new ItemDescription(type, tile)) as SpecialItem;
        if (item == null) return null;
        item.Object.LocalPosition = level.CurrentGrid.ToItemPlace(position);
        SpecialItemMade?.Invoke(type);
        return item;
    }

    private Item Enclose(Item item, ItemType type, ItemProperties properties)
    {
        if (Make(new ItemDescription(type, properties: properties)) is not { } outer) return item;
        outer.Hold(item);
        return outer;
    }

    private Item? Make(ItemDescription description)
    {
        if (TemplateOf(description) is not { } template)
        {
            LogManager.Error(LogTags.LevelBuilder, "Unexpected type: {0}:", description.ItemType);
            return null;
        }
        var made = template.Spawn();
        made.SetParent(itemContainer, keepPlace: false);
        var item = made.Get<Item>()!;
        item.Description = description;
        item.SetUp(this);
        item.AfterPoolInit();
        item.OnItemCreated(level);
        return item;
    }

    private static Template? TemplateOf(ItemDescription description)
    {
        var resources = ItemResourcesManager.GetResources(description.ItemType);
        return description.TiledEditorId == TiledEditorId.RocketVertical ? resources?.Animators[0] : resources?.Template;
    }
}
