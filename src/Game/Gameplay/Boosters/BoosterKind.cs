namespace Lumo.Game.Gameplay;

/// <summary>A booster as the player knows it.</summary>
/// <param name="Item">What it is in the player's inventory.</param>
/// <param name="State">While it waits for its target.</param>
/// <param name="UnlockLevel">The level from which on it can be used.</param>
/// <param name="Picture">On its button.</param>
public sealed record BoosterKind(InventoryItemType Item, BoosterState State, int UnlockLevel, Picture Picture)
{
    public static readonly BoosterKind
        Hammer = new(InventoryItemType.Hammer, BoosterState.InHammer, 10, Art.Boosters.Hammer),
        Anvil = new(InventoryItemType.Anvil, BoosterState.InAnvil, 17, Art.Boosters.Anvil),
        BoxingGlove = new(InventoryItemType.BoxingGlove, BoosterState.InBoxingGlove, 13, Art.Boosters.BoxingGlove),
        Dice = new(InventoryItemType.Dice, BoosterState.InShuffle, 20, Art.Boosters.Shuffle);

    /// <summary>In the order of their buttons.</summary>
    public static readonly IReadOnlyList<BoosterKind> OfTheBar = [Hammer, Anvil, BoxingGlove, Dice];

    /// <summary>It has no button so far.</summary>
    public static readonly BoosterKind PaintBrush = new(InventoryItemType.PaintBrush, BoosterState.InPaintBrushState, 0, Art.Boosters.PaintBrush);

    /// <summary>Its name, and what to do with it.</summary>
    public (string Name, string Explanation) Words => Item switch
    {
        InventoryItemType.Hammer => (Localization.Get(Term.Hammer), Localization.Get(Term.HammerExp)),
        InventoryItemType.Anvil => (Localization.Get(Term.Anvil), Localization.Get(Term.AnvilExp)),
        InventoryItemType.BoxingGlove => (Localization.Get(Term.BoxingGlove), Localization.Get(Term.BoxingGloveExp)),
        InventoryItemType.Dice => (Localization.Get(Term.Shuffle), Localization.Get(Term.ShuffleExp)),
        _ => ("Paint Brush", "Tap any color cubes to change their color!"),
    };
}
