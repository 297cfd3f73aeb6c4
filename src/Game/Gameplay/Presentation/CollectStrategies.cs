namespace Lumo.Game.Gameplay;

/// <summary>Knows how the icons of each kind fly.</summary>
public static class CollectStrategies
{
    private static readonly ICollectStrategy Default = new DefaultCollectStrategy(), Bird = new BirdCollectStrategy(), Carrot = new CarrotCollectStrategy(),
        Duck = new DuckCollectStrategy(), Penguin = new PenguinCollectStrategy(), Ufo = new UfoCollectStrategy();

    public static ICollectStrategy Of(ItemType goalType) => goalType switch
    {
        ItemType.Bird => Bird,
        ItemType.Carrot => Carrot,
        ItemType.Duck or ItemType.GiantDuck => Duck,
        ItemType.Penguin => Penguin,
        ItemType.Ufo => Ufo,
        _ => Default,
    };
}
