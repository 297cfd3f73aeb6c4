namespace Lumo.Game.Core.Dialogs;

/// <summary>How the words of dialogs are painted.</summary>
public static class Inks
{
    private const float Weight = 0.07f;

    /// <summary>On the red ribbon.</summary>
    public static readonly TextStyle Title = Outlined("#FFFBEF", "#7A1440");

    /// <summary>On the violet ribbon.</summary>
    public static readonly TextStyle TitleOnViolet = Outlined("#FFFBEF", "#3A1C86");

    /// <summary>Headlines and messages on a light panel.</summary>
    public static readonly TextStyle Dark = new() { Ink = Color.Hex("#3A2A78"), Weight = Weight };

    /// <summary>Remarks on a light panel.</summary>
    public static readonly TextStyle Soft = new() { Ink = Color.Hex("#6A55B0"), Weight = Weight };

    /// <summary>On a dark panel, and on the scene behind a dialog.</summary>
    public static readonly TextStyle Light = new() { Ink = Color.Hex("#FFFBEF"), Weight = Weight };

    /// <summary>On the small dark plates of the map.</summary>
    public static readonly TextStyle OnPlate = Outlined("#FFF4DC", "#2A1D5E");

    /// <summary>Letters with an outline that is deeper at the bottom, as if they stood on the ground.</summary>
    public static TextStyle Outlined(string ink, string outline) => new()
    {
        Ink = Color.Hex(ink),
        Weight = Weight,
        OutlineInk = Color.Hex(outline),
        Outline = 0.11f,
        Depth = 0.05f,
    };
}
