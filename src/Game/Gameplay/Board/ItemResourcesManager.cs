namespace Lumo.Game.Gameplay;

/// <summary>Knows the resources of every kind of item.</summary>
public static class ItemResourcesManager
{
    /// <summary>Null for what is no kind of item.</summary>
    public static ItemResources? GetResources(ItemType type) => type switch
    {
        >= ItemType.SolidColor1 and <= ItemType.SolidColor6 => SolidColorLook.Resources,
        ItemType.Rocket => RocketLook.Resources,
        ItemType.Bomb => BombLook.Resources,
        ItemType.DiscoBall => DiscoBallLook.Resources,
        ItemType.DoubleRocket => ComboLook.DoubleRocket,
        ItemType.RocketAndBomb => ComboLook.RocketAndBomb,
        ItemType.DoubleBomb => ComboLook.DoubleBomb,
        ItemType.DiscoBallAndRocket => ComboLook.DiscoBallAndRocket,
        ItemType.DiscoBallAndBomb => ComboLook.DiscoBallAndBomb,
        ItemType.DoubleDiscoBall => ComboLook.DoubleDiscoBall,
        ItemType.Balloon => BalloonLook.Resources,
        ItemType.BalloonGenerator => BalloonGeneratorLook.Resources,
        ItemType.Barrel => BarrelLook.Resources,
        ItemType.Billboard => BillboardLook.Resources,
        ItemType.Bird => BirdHouseLook.Birds,
        ItemType.BirdHouse => BirdHouseLook.Resources,
        ItemType.Bubble => BubbleLook.Resources,
        ItemType.Cage => CageLook.Resources,
        ItemType.CanToss => CanTossLook.Resources,
        ItemType.Carrot => MagicHatLook.Carrots,
        ItemType.Coconut => CoconutLook.Resources,
        ItemType.ColoredBalloon => ColoredBalloonLook.Resources,
        ItemType.ColoredCrate => ColoredCrateLook.Resources,
        ItemType.Crate => CrateLook.Resources,
        ItemType.Diamond => DiamondLook.Resources,
        ItemType.Duck => DuckLook.Resources,
        ItemType.EasterEgg => EasterEggLook.Resources,
        ItemType.Fish => FishLook.Resources,
        ItemType.GiantDuck => GiantDuckLook.Resources,
        ItemType.GiantPinata => GiantPinataLook.Resources,
        ItemType.Fireworks => FireworksLook.Resources,
        ItemType.Gift => GiftLook.Resources,
        ItemType.Hanoi => HanoiLook.Resources,
        ItemType.Honey => HoneyLook.Resources,
        ItemType.Ivy => IvyLook.Resources,
        ItemType.Jelly => JellyLook.Resources,
        ItemType.LightBulb => LightBulbLook.Resources,
        ItemType.MagicHat => MagicHatLook.Resources,
        ItemType.MetalCrate => MetalCrateLook.Resources,
        ItemType.Mole => MoleLook.Resources,
        ItemType.Oyster => OysterLook.Resources,
        ItemType.Penguin => PenguinLook.Resources,
        ItemType.Pinata => PinataLook.Resources,
        ItemType.Potion => PotionLook.Resources,
        ItemType.Soap => SoapLook.Resources,
        ItemType.Soda or ItemType.ColoredSoda => SodaLook.Resources,
        ItemType.Stone => StoneLook.Resources,
        ItemType.Ufo => UfoLook.Resources,
        ItemType.Vase => VaseLook.Resources,
        ItemType.Voverez => BlasterLook.Resources,
        ItemType.Wall => WallLook.Resources,
        ItemType.WaterMelon => WatermelonLook.Resources,
        _ => null,
    };

    /// <summary>Makes in advance what a kind needs in play. Called for every kind that a level can hold.</summary>
    public static void InitItem(ItemType type)
    {
        foreach (var (template, size) in GetResources(type)?.Pools ?? []) template.CreatePool(size);
    }
}
