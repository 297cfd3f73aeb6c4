using System.Globalization;

namespace Lumo.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Help = """
        Lumo Burst

          --tour FILE       walk through the game by itself, see README.md
          --scene NAME      open one scene, dialog or board thing alone; a wrong name lists all
          --data DIR        keep the player's data in this folder
          --seed N          start with this number for all chance
          --language CODE   en, zh-Hans or zh-Hant
          --help            this text
        """;

    private static readonly string[] Languages = ["en", "zh-Hans", "zh-Hant"];

    public string? Tour { get; private init; }
    public string? Scene { get; private init; }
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
            if (name is not ("--tour" or "--scene" or "--data" or "--seed" or "--language"))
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
            case "--data": return this with { Data = value };
            case "--seed" when ulong.TryParse(value, CultureInfo.InvariantCulture, out var seed): return this with { Seed = seed };
            case "--language" when Languages.Contains(value): return this with { Language = value };
            default:
                var expected = name == "--seed" ? "a whole number from 0 up" : string.Join(", ", Languages);
                throw new Refusal($"{name} {value}: expected {expected}.", Refusal.Misuse);
        }
    }
}
