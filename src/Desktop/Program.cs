using Lumo.Desktop;
using Lumo.Engine;
using Lumo.Game;
using Lumo.Game.Core.Texts;
using Lumo.Game.Gameplay;
using Lumo.Game.Start;
using Lumo.Game.Tries;
using Lumo.Workbench;

try
{
    var options = Options.Parse(args);
    if (options.AsksForHelp) Notice.Show(Options.Help, isError: false);
    else Play(options);
    return 0;
}
catch (Refusal refusal)
{
    Notice.Show(refusal.Message);
    return refusal.ExitCode;
}
catch (ContentException fault)
{
    Notice.Show(Words.Get(Term.ProgramDamaged, fault.Message));
    return 1;
}

static void Play(Options options)
{
    var tour = options.Tour == null ? null : Tour.Read(options.Tour);
    var scenes = options is { Scene: null, HasWorkbench: false } ? GameScenes.All : Showcases.WithGameScenes();
    if (options.Scene is { } wanted && !scenes.ContainsKey(wanted))
        throw new Refusal($"There is no scene \"{wanted}\". There are: {string.Join(", ", scenes.Keys.Order())}", Refusal.Misuse);
    // whoever starts it inside its archive has nothing but the program, not even the texts
    if (!Directory.Exists(ContentFolder.Find()))
        throw new Refusal("Lumo Burst needs the files beside it: please unpack the whole archive first.\n请先解压整个压缩包，再启动游戏。\n請先解壓縮整個檔案，再啟動遊戲。");
    SystemLibraries.Check();
    // a scene that is looked at alone leaves the player's own data in peace, and so does the workbench
    using var data = options is { Scene: not null, Data: null, HasWorkbench: false }
        ? null
        : DataFolder.Open(options.Data, options.HasWorkbench ? "lumo-burst-workbench" : "lumo-burst");
    var errors = new ErrorFile(data?.Path);
    AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
    {
        // the system writes it to the console itself
        errors.Keep(crash.ExceptionObject.ToString()!);
        Notice.Write(errors.TellCrash());
    };
    using var bench = options.HasWorkbench ? new Bench(() => NewWorld(scenes, data!.Path), own => NewWorld(own, Path.Combine(data!.Path, "workbench"))) : null;
    using var world = bench?.Game ?? NewWorld(scenes, data?.Path);
    if (options.Level is { } level)
        using (world.Bind())
            LevelBuilder.Request = new LevelRequest(level);
    world.Scenes.Load(options.Scene ?? GameScenes.First);
    try
    {
        using var window = new GameWindow(world, bench);
        if (tour == null) window.Play();
        else window.Play(tour);
    }
    catch (Exception crash) when (crash is not Refusal)
    {
        // the player has not given up the level that ends here; one of an earlier run waits for a start that succeeds
        using (world.Bind())
            if (LevelBuilder.ActiveLevel != null)
                world.Guard(LevelTry.Recover);
        if (crash is ContentException)
        {
            errors.Keep(crash.ToString());
            throw;
        }
        errors.Log(crash.ToString());
        throw new Refusal(errors.TellCrash());
    }

    World NewWorld(IReadOnlyDictionary<string, Action> scenes, string? folder) => new(new WorldOptions
    {
        Scenes = scenes,
        DataFolder = folder,
        // a build while the workbench is open is seen at once
        ContentFolder = options.HasWorkbench ? ContentFolder.FindBuilt() : null,
        Device = tour == null ? new SystemClock() : ClockForTour(),
        Seed = options.Seed ?? (ulong)Random.Shared.NextInt64(),
        Language = options.Language ?? SystemLanguage.Find(),
        TextGuide = new TextGuide(),
        Log = errors.Log,
    });
}

// a tour counts its time in pictures, so that it goes the same way on a slow machine
static SteppedClock ClockForTour()
{
    var clock = new SteppedClock();
    clock.SetDate(DateTime.UtcNow);
    clock.SetZone(TimeZoneInfo.Local);
    return clock;
}
