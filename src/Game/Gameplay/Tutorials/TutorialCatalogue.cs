using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>Which level has which tutorial. The levels hold what theirs points at.</summary>
public static class TutorialCatalogue
{
    private const string All = "012345678", Odd = "1357", Even = "02468";

    private static readonly IReadOnlyDictionary<int, Highlight> Highlights = new Dictionary<int, Highlight>
    {
        [6] = new(Term.Tutorial_0006, 4, 8) { Items = Cells(All, "0145"), Pointer = new(0.6f, 5.6f) },
        [21] = new(Term.Tutorial_0021, 3.5f, 8.1f) { Cells = Cells("01234567", "012456") },
        [31] = new(Term.Tutorial_0031, 4, 8) { Items = [.. Cells("08", Odd), .. Cells(Odd, "0")] },
        [41] = new(Term.Tutorial_0041, 3, 5.12f) { Items = Cells("0156", All) },
        [51] = new(Term.Tutorial_0051, 4, 5.5f) { Items = Cells(All, Even) },
        [61] = new(Term.Tutorial_0061, 4, 5.9f) { Cells = Cells(All, "0123") },
        [71] = new(Term.Tutorial_0071, 3, 8.88f) { Cells = [.. Cells("0123456", "06"), .. Cells("06", "12345")] },
        [81] = new(Term.Tutorial_0081, 4, 8.67f) { Items = [.. Cells("246", "08"), .. Cells("026", "2"), .. Cells("4", "35"), .. Cells("0358", "4"), .. Cells("268", "6")] },
        [101] = new(Term.Tutorial_0101, 3.5f, 8.07f) { Cells = Cells("1256", "1256") },
        [121] = new(Term.Tutorial_0121, 4, 3.5f) { Items = Cells(Even, Even) },
        [141] = new(Term.Tutorial_0141, 4, 7.51f) { Cells = [.. Cells("012678", "345"), .. Cells("345", "012678")] },
        [161] = new(Term.Tutorial_0161, 3.5f, 8.24f) { Items = [(1, 1), (3, 4), (5, 1)] },
        [181] = new(Term.Tutorial_0181, 4, 9) { Items = Cells("23456", "246") },
        [201] = new(Term.Tutorial_0201, 3.5f, 9) { Cells = [.. Cells("1256", "12"), .. Cells("34", "56")] },
        [241] = new(Term.Tutorial_0241, 4, 9) { Items = [.. Cells("08", "4"), .. Cells("17", "17"), .. Cells("26", "35"), .. Cells("4", Even)] },
        [281] = new(Term.Tutorial_0281, 4, 7) { Cells = Cells(All, "01234") },
        [321] = new(Term.Tutorial_0321, 4, 8.37f) { Items = [.. Cells("08", Odd), .. Cells(Odd, "0")] },
        [351] = new(Term.Tutorial_0351, 3, 4.41f) { Items = Cells("0123456", "12345678"), Kind = ItemType.Honey },
        [401] = new(Term.Tutorial_0401, 4, 7.5f) { Cells = Cells(All, Even) },
        [451] = new(Term.Tutorial_0451, 2.5f, 8.73f) { Cells = Cells("012345", "0246") },
        [501] = new(Term.Tutorial_0501, 4.005f, 8.943f) { Cells = Cells("1267", "1267") },
        [551] = new(Term.Tutorial_0551, 4.49f, 6.07f) { Items = [.. Cells("0", All), .. Cells("12345678", "0")] },
        [601] = new(Term.Tutorial_0601, 3.52f, 5.06f) { Items = Cells("1256", "1") },
        [651] = new(Term.Tutorial_0651, 4, 4.52f) { Items = [.. Cells("1357", "1234567"), .. Cells("35", "8")], Kind = ItemType.Soap },
        [701] = new(Term.Tutorial_0701, 3.5f, 7.74f) { Items = Cells("01234567", "25") },
        [751] = new(Term.Tutorial_0751, 4, 4.534f) { Items = Cells(Odd, Odd) },
        [801] = new(Term.Tutorial_0801, 4, 7.94f) { Cells = Cells(All, "5") },
        [851] = new(Term.Tutorial_0851, 4, 7.53f) { Items = Cells("0358", All) },
        [901] = new(Term.Tutorial_0901, 4, -1.3f) { Items = Cells("246", "246") },
        [951] = new(Term.Tutorial_0951, 4, 6.41f) { Cells = Cells("01235678", "0123") },
        [1001] = new(Term.Tutorial_1001, 3, 6.866f) { Cells = Cells("0123456", "024") },
        [1101] = new(Term.Tutorial_1101, 4, 4.95f) { Items = Cells("1234567", "1") },
        [1201] = new(Term.Tutorial_1201, 3.5f, 8.11f) { Items = Cells("01234567", "25") },
        [1301] = new(Term.Tutorial_1301, 4, 7.86f) { Items = Cells("01235678", "2"), Cells = Cells("01235678", "5") },
        [1401] = new(Term.Tutorial_1401, 4, 4.1f) { Items = Cells(Even, Even) },
        [1501] = new(Term.Tutorial_1501, 3.5f, 4.72f) { Cells = Cells("01234567", "01234567"), Margin = 0.15f },
        [1601] = new(Term.Tutorial_1601, 4, 6.8f) { Items = [.. Cells("26", "45"), .. Cells("4", "23456")], Kind = ItemType.Fireworks },
        [1701] = new(Term.Tutorial_1701, 4, 3.99f) { Items = Cells(All, All), Kind = ItemType.Vase },
    };

    /// <summary>The cells in some columns and rows, each named by its digit.</summary>
    internal static IEnumerable<(int X, int Y)> Cells(string columns, string rows) =>
        from x in columns from y in rows select (x - '0', y - '0');

    /// <summary>What explains a level, or null.</summary>
    public static Tutorial? GetTutorialForLevel(Level level) => level.LevelNo switch
    {
        1 => GuidedTutorials.FirstPair,
        2 => GuidedTutorials.SpecialItem([(2, 4), (2, 5), (3, 4), (3, 5), (3, 6)], (3, 4), Term.Tutorial_0002_1, Term.Tutorial_0002_2, 8),
        3 => GuidedTutorials.SpecialItem([.. Cells("345", "45"), (4, 6)], (4, 4), Term.Tutorial_0003_1, Term.Tutorial_0003_2, 6.55f),
        4 => GuidedTutorials.SpecialItem([.. Cells("2345", "45"), (6, 4)], (4, 4), Term.Tutorial_0004_1, Term.Tutorial_0004_2, 8),
        5 => GuidedTutorials.Combo,
        9 => GuidedTutorials.Ducks,
        15 => GuidedTutorials.Bubbles,
        var other when BoosterKind.OfTheBar.FirstOrDefault(booster => booster.UnlockLevel == other) is { } booster => NewBooster(booster, level),
        var other => Highlights.GetValueOrDefault(other) is { } highlight ? highlight.Steps : null,
    };

    private static Tutorial? NewBooster(BoosterKind booster, Level level)
    {
        if (!TutorialManager.IsNotCompleted(booster.LessonKey)) return null;
        if (booster != BoosterKind.Hammer) return GuidedTutorials.Booster(booster);
        // who has none can't try it out
        return level.Host.BoosterAmount(booster.Item) > 0 ? GuidedTutorials.Hammer : null;
    }
}
