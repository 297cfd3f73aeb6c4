using System.Numerics;
using Lumo.Engine;
using Lumo.Game;
using Lumo.Workbench;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>The window that a world is played in.</summary>
internal sealed class GameWindow : IDisposable
{
    private const string Title = "Lumo Burst";

    private static readonly Vector2 FirstSize = new(720, 1280);

    /// <summary>Anything smaller shows nothing that could be read.</summary>
    private static readonly Vector2 LeastSize = new(240, 320);

    private readonly Bench? _bench;
    private readonly View _game;
    private readonly View? _beside;
    private readonly Textures _textures;
    private readonly Painter _painter;
    private readonly Backdrop _backdrop;
    private View _touched;
    private Speaker _speaker;
    private ContentException? _fault;

    /// <param name="world">With its first scene on the way.</param>
    public GameWindow(World world, Bench? bench = null)
    {
        _bench = bench;
        // with a workbench, a faulty file is what it is for
        if (bench == null) world.Failed += failure => _fault ??= ContentException.In(failure);
        // while the window opens, the first picture's files are being decoded
        _game = new View(world);
        _beside = bench == null ? null : new View(bench.World);
        // who opens a workbench types there first
        _touched = _beside ?? _game;
        SystemMemory.GiveBackLargeBlocks();
        _textures = new Textures(world.Files);
        _textures.Prepare(_game.Picture.Batches);
        world.Drawing.Expected += _textures.Prepare;

        RaylibLog.Listen();
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint);
        var size = _beside == null ? FirstSize : FirstSize * new Vector2(2, 1);
        Raylib.InitWindow((int)size.X, (int)size.Y, Title);
        Raylib.SetWindowMinSize((int)(LeastSize.X * size.X / FirstSize.X), (int)LeastSize.Y);
        FitToMonitor(size);
        SetIcon();
        Raylib.SetExitKey(KeyboardKey.Null);
        LimitPictures();
        _painter = new Painter(world.Files, _textures);
        _backdrop = new Backdrop(_painter);
        _speaker = new Speaker(world);
    }

    /// <summary>In pixels. A new one holds from one of the next frames on, if the system allows it.</summary>
    public Vector2 Size
    {
        get => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        set => Raylib.SetWindowSize((int)value.X, (int)value.Y);
    }

    /// <summary>Of the world that was touched last.</summary>
    public Input Input => _touched.World.Input;

    /// <summary>The game doesn't fill the window, and nothing else does.</summary>
    private bool HasBackdrop => _beside == null && !_game.Place.Fills(Size);

    private bool Ends => _game.World.ExitRequested;

    /// <summary>Turns to the world at a place, in shares of the window from its upper left corner.</summary>
    public void Touch(Vector2 shares) => _touched = _beside != null && shares.X * Size.X >= _beside.Place.X ? _beside : _game;

    /// <summary>From shares of the window to the screen of the world that was touched last.</summary>
    public Vector2 ToGame(Vector2 shares) => _touched.Place.ToGame(shares * Size);

    /// <summary>Looks something up in the game.</summary>
    public T Ask<T>(Func<T> question)
    {
        using var _ = _game.World.Bind();
        return question();
    }

    public void Quit() => _game.World.RequestExit();

    /// <summary>Lets the player play until the game ends.</summary>
    public void Play()
    {
        var preferences = (_beside ?? _game).World.Preferences;
        WindowPlace.Restore(preferences);
        using var controls = new Controls(this);
        var last = Raylib.GetTime();
        while (!Ends)
        {
            var closes = Raylib.WindowShouldClose();
            // what the game asks then has to be seen
            if (closes && Raylib.IsWindowMinimized()) Raylib.RestoreWindow();
            if (RestsWhileMinimised()) continue;
            if (closes) Close();
            // a level that was about to begin would cost a life
            if (Ends) return;
            controls.Read();
            var now = Raylib.GetTime();
            if ((int)now != (int)last)
            {
                LimitPictures();
                WindowPlace.Keep(preferences);
            }
            Pass(now - last);
            last = now;
            Show();
        }
    }

    /// <summary>Lets a tour play. Each picture shows one step, so that a tour goes the same way on every machine.</summary>
    public void Play(Tour tour)
    {
        Arrange();
        foreach (var frames in tour.Walk(this))
            for (var frame = 0; frame < frames; frame++)
            {
                if (Ends || Raylib.WindowShouldClose()) return;
                Pass(1.0 / World.StepsPerSecond);
                Show();
            }
    }

    /// <summary>Saves what the window shows as a picture.</summary>
    public void Shoot(string file)
    {
        var target = Raylib.LoadRenderTexture((int)Size.X, (int)Size.Y);
        Raylib.BeginTextureMode(target);
        Draw();
        Raylib.EndTextureMode();
        var image = Raylib.LoadImageFromTexture(target.Texture);
        Raylib.UnloadRenderTexture(target);
        Raylib.ImageFlipVertical(ref image);
        var saved = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!saved) throw new Refusal($"The picture \"{file}\" can't be written.");
    }

    public void Dispose()
    {
        _speaker.Dispose();
        _backdrop.Dispose();
        _painter.Dispose();
        _textures.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>Makes the window smaller, in its own shape, when the monitor has no room for it.</summary>
    private void FitToMonitor(Vector2 first)
    {
        var monitor = Raylib.GetCurrentMonitor();
        var room = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = first * Raylib.GetWindowScaleDPI();
        // panels and the window's own frame take their share
        size *= MathF.Min(1, MathF.Min(room.X / size.X, room.Y * 0.9f / size.Y));
        if (size == first) return;
        Size = size;
        var corner = (room - size) / 2 + Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>
    /// For systems that don't wait for the monitor by themselves. The player may have moved the window to another one.
    /// With its very number of pictures, each would begin a little later than the last, until one is too late.
    /// </summary>
    private static void LimitPictures() =>
        Raylib.SetTargetFPS(Math.Max(World.StepsPerSecond, Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor())) + 2);

    private unsafe void SetIcon()
    {
        using var file = new DecodedFile(_game.World.Files, Art.Logo.AppIcon.Texture.File!);
        Raylib.SetWindowIcon(new Image
        {
            Data = file.Pixels,
            Width = file.Width,
            Height = file.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }

    private bool RestsWhileMinimised()
    {
        var rests = Raylib.IsWindowMinimized();
        if (rests != _game.World.IsPaused)
        {
            _game.World.Pause(rests);
            _speaker.Rests = rests;
            // the end of a touch would go unseen, and the next one with it
            if (rests) Input.Cancel();
        }
        if (!rests) return false;
        Thread.Sleep(50);
        Raylib.PollInputEvents();
        return true;
    }

    private void Close()
    {
        // developers need no question
        if (_bench == null) _game.World.AskToClose();
        else Quit();
    }

    private void Pass(double seconds)
    {
        Arrange();
        _game.Pass(seconds * (_bench?.TimeScale ?? 1));
        if (_fault != null) throw _fault;
        _speaker.Check();
        _beside?.Pass(seconds);
        if (_bench is { HasWish: true }) ChangeGame(_bench);
    }

    /// <summary>The old game has ended before the new one begins: both keep their data in one place.</summary>
    private void ChangeGame(Bench bench)
    {
        _speaker.Dispose();
        _game.Change(bench.ChangeGame());
        _game.World.Drawing.Expected += _textures.Prepare;
        _speaker = new Speaker(_game.World);
    }

    /// <summary>Gives each world its part of the window. Beside a workbench, the game stands at the left edge.</summary>
    private void Arrange()
    {
        var (width, height) = ((int)Size.X, (int)Size.Y);
        _game.Place = _beside == null ? Fit.Into(width, height) : Fit.Into(width / 2, height) with { X = 0 };
        if (_beside != null) _beside.Place = new Fit(_game.Place.Width, 0, width - _game.Place.Width, height);
    }

    private void Show()
    {
        if (HasBackdrop) _backdrop.Renew(_game.Picture);
        _textures.EndPicture();
        Raylib.BeginDrawing();
        if (_beside != null) Raylib.ClearBackground(Raylib_cs.Color.Black);
        Draw();
        Raylib.EndDrawing();
    }

    private void Draw()
    {
        if (HasBackdrop) _backdrop.Draw(Size, _game.Place);
        _painter.Draw(_game.Picture, _game.Place, (int)Size.Y);
        if (_beside != null) _painter.Draw(_beside.Picture, _beside.Place, (int)Size.Y);
    }
}
