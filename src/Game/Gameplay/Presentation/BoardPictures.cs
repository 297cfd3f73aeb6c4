namespace Lumo.Game.Gameplay;

/// <summary>Pictures that the board picks by number: cubes by their colour, goals by their kind.</summary>
public static class BoardPictures
{
    private static readonly Picture[] Cubes =
    [
        Art.Items.SolidColorYellow, Art.Items.SolidColorRed, Art.Items.SolidColorBlue,
        Art.Items.SolidColorGreen, Art.Items.SolidColorPurple, Art.Items.SolidColorOrange,
    ];

    private static readonly Picture[] RocketCubes =
    [
        Art.Items.SolidColorHintRocketYellow, Art.Items.SolidColorHintRocketRed, Art.Items.SolidColorHintRocketBlue,
        Art.Items.SolidColorHintRocketGreen, Art.Items.SolidColorHintRocketPurple, Art.Items.SolidColorHintRocketOrange,
    ];

    private static readonly Picture[] BombCubes =
    [
        Art.Items.SolidColorHintBombYellow, Art.Items.SolidColorHintBombRed, Art.Items.SolidColorHintBombBlue,
        Art.Items.SolidColorHintBombGreen, Art.Items.SolidColorHintBombPurple, Art.Items.SolidColorHintBombOrange,
    ];

    private static readonly Picture[] DiscoCubes =
    [
        Art.Items.SolidColorHintDiscoYellow, Art.Items.SolidColorHintDiscoRed, Art.Items.SolidColorHintDiscoBlue,
        Art.Items.SolidColorHintDiscoGreen, Art.Items.SolidColorHintDiscoPurple, Art.Items.SolidColorHintDiscoOrange,
    ];

    /// <summary>A cube, marked with the special item that its group would leave.</summary>
    public static Picture Cube(MatchType color, ItemType mark)
    {
        var pictures = mark switch
        {
            ItemType.Rocket => RocketCubes,
            ItemType.Bomb => BombCubes,
            ItemType.DiscoBall => DiscoCubes,
            _ => Cubes,
        };
        return pictures[(int)color];
    }

    /// <summary>What a goal shows, and what flies to it. Kinds that come in many forms have a picture that stands for all of them.</summary>
    public static Picture Goal(ItemType type) => type switch
    {
        ItemType.ColoredBalloon => Art.Shared.ColoredBalloonGoal,
        ItemType.Duck => Art.Items.Duck1,
        ItemType.Balloon => Art.Items.Balloon,
        ItemType.Pinata => Art.Items.Pinata,
        ItemType.LightBulb => Art.Shared.LightBulb,
        ItemType.Crate => Art.Items.Crate1,
        ItemType.ColoredCrate => Art.Shared.ColoredCrateGoal,
        ItemType.Bubble => Art.Shared.BubbleGoal,
        ItemType.GiantDuck => Art.Items.GiantDuck,
        ItemType.EasterEgg => Art.Shared.EasterEggGoal,
        ItemType.Carrot => Art.Items.Carrot,
        ItemType.Jelly => Art.Items.Jelly,
        ItemType.CanToss => Art.Items.Can1,
        ItemType.Cage => Art.Shared.Frame,
        ItemType.GiantPinata => Art.Items.GiantPinata,
        ItemType.Oyster => Art.Shared.Pearl,
        ItemType.Soda or ItemType.ColoredSoda => Art.Shared.Soda,
        ItemType.WaterMelon => Art.Items.WaterMelon1,
        ItemType.MetalCrate => Art.Items.MetalCrate,
        ItemType.Honey => Art.Items.HoneyCube,
        ItemType.Diamond => Art.Items.DiamondGem,
        ItemType.Billboard => Art.Shared.BillboardGoal,
        ItemType.Soap => Art.Items.Soap,
        ItemType.Mole => Art.Shared.MoleGoal,
        ItemType.Penguin => Art.Items.Penguin,
        ItemType.Bird => Art.Shared.BirdSprite,
        ItemType.Potion => Art.Shared.PotionGoal,
        ItemType.Stone => Art.Shared.StoneGoal,
        ItemType.Ufo => Art.Items.UfoGoal,
        ItemType.Hanoi => Art.Items.Hanoi,
        ItemType.Gift => Art.Items.Gift,
        ItemType.Coconut => Art.Items.Coconut,
        ItemType.Ivy => Art.Shared.IvyGoal,
        ItemType.Vase => Art.Shared.VaseGoal,
        _ => Cube(type.AsMatchType(), ItemType.None),
    };
}
