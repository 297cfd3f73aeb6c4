namespace Lumo.Benchmarks;

/// <summary>Nine by nine cubes with a goal that is out of reach.</summary>
internal static class FullBoard
{
    private const string Cubes = "1 1 1 1 1 1 1 1 1";

    /// <param name="middle">The fifth row, where it holds more than cubes.</param>
    public static LevelMetaData Write(string middle = Cubes) => LevelSource.Read("full board", 9, $"""
        moves 30
        stars 1000 2000 3000
        goal redcube 999
        group 1 fills : yellow red blue green
        board
        {string.Join('\n', [.. Enumerable.Repeat(Cubes, 4), middle, .. Enumerable.Repeat(Cubes, 4)])}
        """);
}
