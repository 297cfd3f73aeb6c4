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

    /// <summary>What a goal shows, and what flies to it.</summary>
    public static Picture Goal(ItemType type) => ItemResourcesManager.GetResources(type)?.GoalPicture ?? Cube(type.AsMatchType(), ItemType.None);
}
