using Lumo.Game.Data;

namespace Lumo.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Help = """
        Lumo Burst

          --tour FILE       walk through the game by itself, see README.md
          --workbench       open a second pane that starts levels, episodes and all else, and changes how the game goes
          --scene NAME      open one scene, dialog or board thing alone; a wrong name lists all
          --level N         open this level alone; with --data, the variant of it that was downloaded there
          --data DIR        keep the player's data in this folder
          --seed N          start with this number for all chance
          --language CODE   en, zh-Hans or zh-Hant
          --help            this text
        """;

    private static readonly string[] Languages = ["en", "zh-Hans", "zh-Hant"];

    public string? Tour { get; private init; }
    public string? Scene { get; private init; }
    public int? Level { get; private init; }
    public bool HasWorkbench { get; private init; }
    public string? Data { get; private init; }
    public ulong? Seed { get; private init; }
    public string? Language { get; private init; }
    public bool AsksForHelp { get; private init; }

    public static Options Parse(IReadOnlyList<string> words)
    {
        var options = new Options();
        for (var i = 0; i < words.Count; i++)
        {
            var name = words[i];
            if (name == "--help") return options with { AsksForHelp = true };
            if (name == "--workbench")
            {
                options = options with { HasWorkbench = true };
                continue;
            }
            if (name is not ("--tour" or "--scene" or "--level" or "--data" or "--seed" or "--language"))
                throw new Refusal($"There is no option \"{name}\"; --help lists them.", Refusal.Misuse);
            if (++i == words.Count || words[i].Length == 0) throw new Refusal($"{name} needs a value after it.", Refusal.Misuse);
            options = options.With(name, words[i]);
        }
        return options;
    }

    private Options With(string name, string value)
    {
        switch (name)
        {
            case "--tour": return this with { Tour = value };
            case "--scene": return this with { Scene = value };
            case "--level" when int.TryParse(value, out var level) && level is > 0 and <= Episodes.LastLevel:
                return this with { Level = level, Scene = Scene ?? "Level" };
            case "--data": return this with { Data = value };
            case "--seed" when ulong.TryParse(value, out var seed): return this with { Seed = seed };
            case "--language" when Languages.Contains(value): return this with { Language = value };
            default:
                var expected = name switch
                {
                    "--level" => $"a whole number from 1 to {Episodes.LastLevel}",
                    "--seed" => "a whole number from 0 up",
                    _ => string.Join(", ", Languages),
                };
                throw new Refusal($"{name} {value}: expected {expected}.", Refusal.Misuse);
        }
    }
}
