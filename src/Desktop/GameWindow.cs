using System.Numerics;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>The window that a world is played in.</summary>
internal sealed class GameWindow : IDisposable
{
    private const string Title = "Lumo Burst";
    private const double StepLength = 1.0 / World.StepsPerSecond;

    /// <summary>After a longer halt the game goes on where it was, instead of hurrying after the clock.</summary>
    private const double MostSecondsAtOnce = 0.1;

    private static readonly Vector2 FirstSize = new(720, 1280);

    private readonly World _world;
    private readonly Canvas _canvas = new();
    private readonly Textures _textures;
    private readonly Painter _painter;
    private readonly Backdrop _backdrop;
    private readonly Speaker _speaker;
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
        _world.Drawing.Paint(_canvas);
        _textures = new Textures(_world.Files);
        _textures.Prepare(_canvas.Batches);
        _world.Drawing.Expected += _textures.Prepare;

        RaylibLog.Listen();
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow((int)FirstSize.X, (int)FirstSize.Y, Title);
        FitToMonitor();
        SetIcon(icon);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(World.StepsPerSecond);
        _painter = new Painter(_world.Files, _textures);
        _backdrop = new Backdrop(_painter);
        _speaker = new Speaker(_world.Files);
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
        using var controls = new Controls();
        var last = Raylib.GetTime();
        var due = 0.0;
        var pictures = 0;
        while (!_world.ExitRequested)
        {
            if (Raylib.WindowShouldClose()) _world.AskToClose();
            if (RestsWhileMinimised()) continue;
            controls.Read(Input, Fit);
            var now = Raylib.GetTime();
            due += Math.Min(now - last, MostSecondsAtOnce) * (speed ?? 1);
            pictures++;
            if (speed != null && (int)now != (int)last)
            {
                Raylib.SetWindowTitle($"{Title}: {pictures} frames a second");
                pictures = 0;
            }
            last = now;
            for (; due >= StepLength; due -= StepLength) Step();
            Show();
        }
    }

    /// <summary>Lets a tour play. Each picture shows one step, so that a tour goes the same way on every machine.</summary>
    public void Play(Tour tour)
    {
        while (!_world.ExitRequested && !Raylib.WindowShouldClose() && tour.Step(this))
        {
            Step();
            Show();
        }
    }

    /// <summary>Saves what the window shows as a picture.</summary>
    public void Shoot(string file)
    {
        Compose();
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
            _speaker.IsMuted = rests;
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
        _speaker.Play(_world.Voices.Playing);
    }

    private void Show()
    {
        Compose();
        Raylib.BeginDrawing();
        Draw();
        Raylib.EndDrawing();
    }

    /// <summary>Takes down what the next picture shows.</summary>
    private void Compose()
    {
        _world.Drawing.Paint(_canvas);
        if (!Fit.Fills(Size)) _backdrop.Renew(_canvas);
        _textures.EndPicture();
    }

    private void Draw()
    {
        var fit = Fit;
        if (!fit.Fills(Size)) _backdrop.Draw(Size, fit);
        _painter.Draw(_canvas, fit, (int)Size.Y);
    }
}
