namespace Lumo.Game.Data;

/// <summary>A booster, with all in which one differs from the next. What it does on the board stands in its own file.</summary>
/// <param name="Item">What the player owns and buys it as.</param>
/// <param name="UnlockLevel">The level from which on it can be used.</param>
/// <param name="Name">Id of its name.</param>
/// <param name="Offer">Id of what it does, for somebody who may buy it.</param>
/// <param name="Use">Id of what to do once it is in the hand.</param>
/// <param name="Lesson">Id of what Hodge says about it in its first level.</param>
/// <param name="LessonKey">Remembers that the player has heard that.</param>
/// <param name="UnlockedKey">Remembers that the map has presented it.</param>
public sealed record BoosterKind(
    InventoryItemType Item, int UnlockLevel, Picture Picture, string Name, string Offer, string Use = "", string Lesson = "", string LessonKey = "", string UnlockedKey = "")
{
    /// <summary>Chosen before a level.</summary>
    public static readonly BoosterKind
        Rocket = new(InventoryItemType.Rocket, 7, Art.Ui.Rocket, Term.Rocket, Term.RocketBuy) { BoardItem = ItemType.Rocket, Present = 3 },
        Bomb = new(InventoryItemType.Bomb, 7, Art.Ui.Bomb, Term.Bomb, Term.BombBuy) { BoardItem = ItemType.Bomb, Present = 3 },
        DiscoBall = new(InventoryItemType.DiscoBall, 7, Art.Ui.DiscoBall, Term.DiscoBall, Term.DiscoBallBuy) { BoardItem = ItemType.DiscoBall, Present = 3 };

    /// <summary>Used in a level.</summary>
    public static readonly BoosterKind
        Hammer = new(InventoryItemType.Hammer, 10, Art.Boosters.Hammer, Term.Hammer, Term.HammerBuy, Term.HammerExp,
            Term.Tutorial_0010_1, OnceDataHelper.KeyTutorial10, OnceDataHelper.KeyHammerUnlocked),
        BoxingGlove = new(InventoryItemType.BoxingGlove, 13, Art.Boosters.BoxingGlove, Term.BoxingGlove, Term.BoxingGloveBuy, Term.BoxingGloveExp,
            Term.Tutorial_0013, OnceDataHelper.KeyTutorial13, OnceDataHelper.KeyBoxingGloveUnlocked),
        Anvil = new(InventoryItemType.Anvil, 17, Art.Boosters.Anvil, Term.Anvil, Term.AnvilBuy, Term.AnvilExp,
            Term.Tutorial_0017, OnceDataHelper.KeyTutorial17, OnceDataHelper.KeyAnvilUnlocked),
        Dice = new(InventoryItemType.Dice, 20, Art.Boosters.Shuffle, Term.Shuffle, Term.ShuffleBuy, Term.ShuffleExp,
            Term.Tutorial_0020, OnceDataHelper.KeyTutorial20, OnceDataHelper.KeyShuffle);

    /// <summary>It has no button so far, and nobody sells it.</summary>
    public static readonly BoosterKind PaintBrush = new(InventoryItemType.PaintBrush, 0, Art.Boosters.PaintBrush, Term.PaintBrush, "", Term.PaintBrushExp);

    /// <summary>In the order in which they are offered before a level.</summary>
    public static readonly IReadOnlyList<BoosterKind> BeforeLevel = [Rocket, Bomb, DiscoBall];

    /// <summary>Those that players can have, in the order in which they get to know them.</summary>
    public static readonly IReadOnlyList<BoosterKind> All = [.. BeforeLevel, Hammer, BoxingGlove, Anvil, Dice];

    /// <summary>In the order of their buttons below the board.</summary>
    public static readonly IReadOnlyList<BoosterKind> OfTheBar = [Hammer, Anvil, BoxingGlove, Dice];

    /// <summary>What a level begins with when it was chosen before; None for one that is used in the level.</summary>
    public ItemType BoardItem { get; private init; }

    /// <summary>How many the player gets to try it with.</summary>
    public int Present { get; private init; } = 4;

    public static BoosterKind? Find(InventoryItemType item) => All.FirstOrDefault(kind => kind.Item == item);

    /// <summary>The one that brings a special item onto the board.</summary>
    public static BoosterKind For(ItemType boardItem) => All.First(kind => kind.BoardItem == boardItem);
}
