namespace Lumo.Game.Gameplay;

/// <summary>The colours that effects take from what they belong to: those of the pictures.</summary>
public static class EffectColors
{
    private static readonly Color[] Cubes =
        [Color.Hex("#FFC928"), Color.Hex("#F5455C"), Color.Hex("#2E97FA"), Color.Hex("#5FCB45"), Color.Hex("#AC5CF0"), Color.Hex("#FF8428")];

    /// <summary>The balloon without a colour of its own.</summary>
    public static readonly Color Pink = Color.Hex("#FF86B8");

    /// <summary>Cubes and all that comes in their colours.</summary>
    public static Color Of(MatchType color) => Cubes[(int)(color == MatchType.None ? MatchType.Red : color)];
}
