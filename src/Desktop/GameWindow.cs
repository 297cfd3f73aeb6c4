using System.Numerics;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>The window that a world is played in.</summary>
internal sealed class GameWindow : IDisposable
{
    private const double StepLength = 1.0 / World.StepsPerSecond;

    private readonly World _world;
    private readonly Canvas _canvas = new();
    private readonly Textures _textures;
    private readonly Painter _painter;

    public GameWindow(World world)
    {
        _world = world;
        world.Drawing.IsWatched = true;
        // while the window opens, the first picture's files are being decoded
        world.Step();
        world.Drawing.Paint(_canvas);
        _textures = new Textures(world.Files);
        _textures.Prepare(_canvas.Batches);
        RaylibLog.Listen();
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(720, 1280, "Lumo Burst");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(World.StepsPerSecond);
        _painter = new Painter(world.Files, _textures);
    }

    /// <summary>In pixels. A new one holds from one of the next frames on, if the system allows it.</summary>
    public Vector2 Size
    {
        get => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        set => Raylib.SetWindowSize((int)value.X, (int)value.Y);
    }

    public Input Input => _world.Input;

    private static Fit Fit => Fit.Into(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    /// <summary>From shares of the window, seen from its upper left corner, to the game's screen.</summary>
    public Vector2 ToGame(Vector2 shares) => Fit.ToGame(shares * Size);

    public void Quit() => _world.RequestExit();

    /// <summary>Lets the player play until the game ends.</summary>
    public void Play()
    {
        var last = Raylib.GetTime();
        var due = 0.0;
        while (!_world.ExitRequested)
        {
            if (Raylib.WindowShouldClose()) _world.AskToClose();
            Controls.Read(_world.Input, Fit);
            var now = Raylib.GetTime();
            due += Math.Min(now - last, 0.1);
            last = now;
            for (; due >= StepLength; due -= StepLength) Step();
            Show();
        }
    }

    /// <summary>Lets a tour play. Each picture shows one step, so that a tour goes the same way on every machine.</summary>
    public void Play(Tour tour)
    {
        while (!_world.ExitRequested && tour.Step(this))
        {
            Step();
            Show();
        }
    }

    /// <summary>Saves what the window shows as a picture.</summary>
    public void Shoot(string file)
    {
        var target = Raylib.LoadRenderTexture(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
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
        _painter.Dispose();
        _textures.Dispose();
        Raylib.CloseWindow();
    }

    private void Step()
    {
        var fit = Fit;
        using (_world.Bind()) _world.Screen.Resize(fit.Width, fit.Height);
        _world.Step();
    }

    private void Show()
    {
        Raylib.BeginDrawing();
        Draw();
        Raylib.EndDrawing();
    }

    private void Draw()
    {
        _world.Drawing.Paint(_canvas);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        _painter.Draw(_canvas, Fit, Raylib.GetScreenHeight());
    }
}
