namespace Lumo.Game.Gameplay;

/// <summary>The colours that effects take from what they belong to.</summary>
public static class EffectColors
{
    private static readonly Color[] Cubes =
        [Color.Hex("#FFC928"), Color.Hex("#F5455C"), Color.Hex("#2E97FA"), Color.Hex("#5FCB45"), Color.Hex("#AC5CF0"), Color.Hex("#FF8428")];

    private static readonly Color[] Crates =
        [Color.Bytes(255, 230, 0), Color.Bytes(255, 49, 36), Color.Bytes(41, 167, 255), Color.Bytes(93, 255, 41), Color.Bytes(217, 41, 255), Color.Bytes(255, 110, 25)];

    private static readonly Color[] Balloons =
        [Color.Bytes(255, 220, 0), Color.Bytes(205, 5, 25), Color.Bytes(20, 150, 255), Color.Bytes(20, 180, 20), Color.Bytes(180, 20, 205), Color.Bytes(255, 90, 0)];

    private static readonly Color[] Liquids =
        [new(1, 0.85f, 0.1f), new(1, 0.18f, 0.18f), new(0, 0.65f, 1), new(0.17f, 1, 0.17f), new(0.96f, 0.2f, 1), new(1, 0.5f, 0)];

    /// <summary>The balloon without a colour of its own.</summary>
    public static readonly Color Pink = Color.Bytes(255, 65, 145);

    /// <summary>Cubes, and the light of disco balls.</summary>
    public static Color OfCube(MatchType color) => Of(Cubes, color, MatchType.Red);

    public static Color OfCrate(MatchType color) => Of(Crates, color, MatchType.Orange);

    /// <summary>Balloons, easter eggs and vases.</summary>
    public static Color OfBalloon(MatchType color) => Of(Balloons, color, MatchType.Orange);

    /// <summary>Potions and soda.</summary>
    public static Color OfLiquid(MatchType color) => Of(Liquids, color, MatchType.Yellow);

    private static Color Of(Color[] colors, MatchType color, MatchType otherwise) =>
        colors[(int)(color == MatchType.None ? otherwise : color)];
}
