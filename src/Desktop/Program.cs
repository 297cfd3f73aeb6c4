using Lumo.Desktop;
using Lumo.Engine;
using Lumo.Game;
using Lumo.Game.Core;

try
{
    var options = Options.Parse(args);
    if (options.AsksForHelp)
    {
        Console.WriteLine(Options.Help);
        return 0;
    }
    Run(options);
    return 0;
}
catch (Refusal refusal)
{
    Console.Error.WriteLine(refusal.Message);
    return refusal.ExitCode;
}
catch (ContentException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

static void Run(Options options)
{
    var tour = options.Tour == null ? null : Tour.Read(options.Tour);
    var scenes = ScenesFor(options.Scene);
    using var world = new World(new WorldOptions { Scenes = scenes, Device = new SystemClock(), Seed = options.Seed ?? (ulong)Random.Shared.NextInt64() });
    world.Scenes.Load(options.Scene ?? GameScenes.First);
    using var window = new GameWindow(world);
    if (tour == null) window.Play();
    else window.Play(tour);
}

static IReadOnlyDictionary<string, Action> ScenesFor(string? wanted)
{
    if (wanted == null || GameScenes.All.ContainsKey(wanted)) return GameScenes.All;
    var showcases = Showcases.Find();
    if (showcases.TryGetValue(wanted, out var build)) return new Dictionary<string, Action>(GameScenes.All) { [wanted] = build };
    var names = GameScenes.All.Keys.Concat(showcases.Keys).Order();
    throw new Refusal($"There is no scene \"{wanted}\". There are: {string.Join(", ", names)}", Refusal.Misuse);
}
