using Lumo.ContentBuilder;
using Lumo.ContentBuilder.Sounds;
using Lumo.ContentBuilder.Sounds.Paper;
using SkiaSharp;

const string Help = """
    Turns the files in content/ into what the game loads.

    build
        Makes everything that changed below artifacts/. The game's own build does this too.
    preview FILE.svg OUT.png [--scale S] [--back COLOR] [SYMBOL...]
        Draws all or the named pictures of one file, with their frames and the lines along which they stretch.
        A red side means that something is cut off there.
    sheet OUT.png [WORD...]
        Lays out what stands on the board, or those with one of the words in their name: at play size and at half of it,
        on dark and light ground, the cubes also in grey.
    sounds OUTFOLDER [NAME...]
        Makes all or the named sounds from the recipes in content/sounds, to listen to.
    score SONG OUTFOLDER
        Writes a song or jingle down in notes, a picture for each page.
    luggage OUTFOLDER
        Makes what the game takes along to machines where nothing is installed: its font, and its icon for Windows.
    """;

try
{
    return Run(args);
}
catch (Exception fault) when (Causes(fault).All(cause => cause is ContentFault or IOException or UnauthorizedAccessException))
{
    foreach (var message in Causes(fault).Select(cause => cause is ContentFault ? cause.Message : "error: " + cause.Message).Distinct())
        Console.Error.WriteLine(message);
    return 1;
}

// Work that is done side by side can fail in several places at once.
static IEnumerable<Exception> Causes(Exception fault) => fault is AggregateException several ? several.Flatten().InnerExceptions : [fault];

static int Run(string[] args)
{
    var words = args.ToList();
    switch (words.FirstOrDefault())
    {
        case "--help" or "-h":
            Console.WriteLine(Help);
            return 0;
        case "build":
            var root = FindRepository();
            new ContentBuild(Path.Combine(root, "content"), Path.Combine(root, "artifacts"), new ResultCache(ResultCache.DefaultFolder())).Run();
            return 0;
        case "preview":
            var scale = TakeOption(words, "--scale") ?? "1";
            var back = TakeOption(words, "--back") ?? "#6F7FB8";
            if (words.Count < 3) return Misused("preview needs a file to draw and a file to write");
            if (!float.TryParse(scale, out var factor) || factor is not (> 0 and <= 20))
                return Misused($"--scale {scale} is not a number between 0 and 20");
            if (!SKColor.TryParse(back, out var color)) return Misused($"--back {back} is not a colour such as #6F7FB8");
            Preview.Write(words[1], words[2], factor, color, words[3..]);
            return 0;
        case "sheet":
            if (words.Count < 2) return Misused("sheet needs a file to write");
            Sheet.Write(Path.Combine(FindRepository(), "content", "art"), words[1], new ResultCache(ResultCache.DefaultFolder()), words[2..]);
            return 0;
        case "sounds":
            if (words.Count < 2) return Misused("sounds needs a folder to write to");
            SoundPreview.Write(Path.Combine(FindRepository(), "content"), words[1], words[2..]);
            return 0;
        case "score":
            if (words.Count != 3) return Misused("score needs a song, such as Musics/map1, and a folder to write to");
            ScorePages.Write(Path.Combine(FindRepository(), "content"), words[1], words[2]);
            return 0;
        case "luggage":
            if (words.Count < 2) return Misused("luggage needs a folder to write to");
            Luggage.Write(Path.Combine(FindRepository(), "content", "art"), words[1]);
            return 0;
        default:
            return Misused(words.Count == 0 ? "what shall be done?" : $"there is no command \"{words[0]}\"");
    }
}

// This program is built below the repository that it belongs to, unless the build was told of another folder.
static string FindRepository()
{
    foreach (var start in (string[])[AppContext.BaseDirectory, Environment.CurrentDirectory])
        for (var folder = new DirectoryInfo(start); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "LumoBurst.slnx"))) return folder.FullName;
    throw new ContentFault(Environment.CurrentDirectory, "neither this folder nor one above it has LumoBurst.slnx");
}

static string? TakeOption(List<string> words, string option)
{
    var at = words.IndexOf(option);
    if (at < 0 || at + 1 == words.Count) return null;
    var value = words[at + 1];
    words.RemoveRange(at, 2);
    return value;
}

static int Misused(string why)
{
    Console.Error.WriteLine($"{why}\n\n{Help}");
    return 2;
}
