using System.Numerics;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>The window that a world is played in.</summary>
internal sealed class GameWindow : IDisposable
{
    private const string Title = "Lumo Burst";

    private static readonly Vector2 FirstSize = new(720, 1280);

    /// <summary>Anything smaller shows nothing that could be read.</summary>
    private static readonly Vector2 LeastSize = new(240, 320);

    private readonly World _world;
    private readonly Canvas _between = new();
    private readonly Textures _textures;
    private readonly Painter _painter;
    private readonly Backdrop _backdrop;
    private readonly Speaker _speaker;
    private Canvas _before = new(), _after = new();
    private ContentException? _fault;

    /// <param name="world">With its first scene on the way.</param>
    /// <param name="icon">Stands for the window where the system lists them.</param>
    public GameWindow(World world, Engine.Texture icon)
    {
        _world = world;
        _world.Failed += failure => _fault ??= ContentException.In(failure);
        _world.Drawing.IsWatched = true;
        // while the window opens, the first picture's files are being decoded
        _world.Step();
        _world.Drawing.Paint(_after);
        _textures = new Textures(_world.Files);
        _textures.Prepare(_after.Batches);
        _world.Drawing.Expected += _textures.Prepare;

        RaylibLog.Listen();
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow((int)FirstSize.X, (int)FirstSize.Y, Title);
        Raylib.SetWindowMinSize((int)LeastSize.X, (int)LeastSize.Y);
        FitToMonitor();
        SetIcon(icon);
        Raylib.SetExitKey(KeyboardKey.Null);
        LimitPictures();
        _painter = new Painter(_world.Files, _textures);
        _backdrop = new Backdrop(_painter);
        _speaker = new Speaker(_world);
    }

    /// <summary>In pixels. A new one holds from one of the next frames on, if the system allows it.</summary>
    public Vector2 Size
    {
        get => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        set => Raylib.SetWindowSize((int)value.X, (int)value.Y);
    }

    public Input Input => _world.Input;

    private Fit Fit => Fit.Into((int)Size.X, (int)Size.Y);

    /// <summary>From shares of the window, seen from its upper left corner, to the game's screen.</summary>
    public Vector2 ToGame(Vector2 shares) => Fit.ToGame(shares * Size);

    /// <summary>Looks something up in the game.</summary>
    public T Ask<T>(Func<T> question)
    {
        using var _ = _world.Bind();
        return question();
    }

    public void Quit() => _world.RequestExit();

    /// <summary>Lets the player play until the game ends.</summary>
    /// <param name="speed">How fast time passes, for developers. They see the frame rate as well.</param>
    public void Play(double? speed = null)
    {
        WindowPlace.Restore(_world.Preferences);
        using var controls = new Controls(Input);
        var pace = new Pace();
        var last = Raylib.GetTime();
        var pictures = 0;
        while (!_world.ExitRequested)
        {
            if (Raylib.WindowShouldClose()) _world.AskToClose();
            if (RestsWhileMinimised()) continue;
            controls.Read(Fit);
            var now = Raylib.GetTime();
            pictures++;
            if ((int)now != (int)last)
            {
                if (speed != null) Raylib.SetWindowTitle($"{Title}: {pictures} frames a second");
                pictures = 0;
                LimitPictures();
                WindowPlace.Keep(_world.Preferences);
            }
            for (var steps = pace.StepsAfter((now - last) * (speed ?? 1)); steps > 0; steps--) Step();
            last = now;
            Show(pace.Progress);
        }
    }

    /// <summary>Lets a tour play. Each picture shows one step, so that a tour goes the same way on every machine.</summary>
    public void Play(Tour tour)
    {
        while (!_world.ExitRequested && !Raylib.WindowShouldClose() && tour.Step(this))
        {
            Step();
            Show(1);
        }
    }

    /// <summary>Saves what the window shows as a picture.</summary>
    public void Shoot(string file)
    {
        var target = Raylib.LoadRenderTexture((int)Size.X, (int)Size.Y);
        Raylib.BeginTextureMode(target);
        Draw(_after);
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
    private void FitToMonitor()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var room = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = FirstSize * Raylib.GetWindowScaleDPI();
        // panels and the window's own frame take their share
        size *= MathF.Min(1, MathF.Min(room.X / size.X, room.Y * 0.9f / size.Y));
        if (size == FirstSize) return;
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

    private unsafe void SetIcon(Engine.Texture icon)
    {
        using var file = new DecodedFile(_world.Files, icon.File!);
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
        if (rests != _world.IsPaused)
        {
            _world.Pause(rests);
            _speaker.Rests = rests;
        }
        if (!rests) return false;
        Thread.Sleep(50);
        Raylib.PollInputEvents();
        return true;
    }

    private void Step()
    {
        var fit = Fit;
        using (_world.Bind()) _world.Screen.Resize(fit.Width, fit.Height);
        _world.Step();
        if (_fault != null) throw _fault;
        _speaker.Check();
        (_before, _after) = (_after, _before);
        _world.Drawing.Paint(_after);
    }

    /// <param name="progress">How much of the last step's way things have gone.</param>
    private void Show(float progress)
    {
        var canvas = _after;
        if (progress < 1) (canvas = _between).PaintBetween(_before, _after, progress);
        if (!Fit.Fills(Size)) _backdrop.Renew(canvas);
        _textures.EndPicture();
        Raylib.BeginDrawing();
        Draw(canvas);
        Raylib.EndDrawing();
    }

    private void Draw(Canvas canvas)
    {
        var fit = Fit;
        if (!fit.Fills(Size)) _backdrop.Draw(Size, fit);
        _painter.Draw(canvas, fit, (int)Size.Y);
    }
}
