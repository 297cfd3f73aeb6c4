using System.Numerics;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Gameplay;
using Lumo.Game.Scenes;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Journey;

/// <summary>One run of the whole game, played with the finger only.</summary>
internal sealed class Road : IDisposable
{
    private const int MostSeconds = 240;

    private readonly World.Binding _binding;
    private readonly List<Exception> _failures = [];

    /// <param name="folder">Holds the player's data; null keeps nothing.</param>
    public Road(string? folder)
    {
        World = new World(new WorldOptions { DataFolder = folder, Scenes = GameScenes.All, Log = _ => { } });
        World.Failed += _failures.Add;
        _binding = World.Bind();
        World.Scenes.Load(GameScenes.First);
    }

    public World World { get; }

    /// <summary>Lets the game run until something holds.</summary>
    public void Until(Func<bool> condition, string what)
    {
        for (var frame = 0; frame < MostSeconds * World.StepsPerSecond; frame++)
        {
            if (condition()) return;
            World.Step();
        }
        Assert.Fail($"The game never came to this: {what}.");
    }

    public void Seconds(float seconds)
    {
        for (var frame = 0; frame < seconds * World.StepsPerSecond; frame++) World.Step();
    }

    public void UntilLevel(int number) => Until(
        () => !HalyardSceneManager.IsInLoading && LevelBuilder.ActiveLevel?.LevelNo == number && TapListener.Instance is { IsOpen: true } && !DialogManager.Instance.AreThereActiveDialogs,
        $"level {number}");

    public void UntilMap() => Until(
        static () => MapManager.Instance != null && !HalyardSceneManager.IsInLoading && SpriteButtonListener.Instance is { EnableClicks: true },
        "the map");

    /// <summary>Plays the level to a win, and presses on through all that comes after it until another scene is there.</summary>
    public void Win()
    {
        var bot = new Bot(1);
        var level = LevelBuilder.ActiveLevel!;
        while (!level.LevelWon)
        {
            Until(() => level.LevelWon || level is { Busy: 0, Lost: false } && TapListener.Instance is { IsOpen: true }, "a board that is still");
            if (!level.LevelWon && bot.Choose(level) is { } cell) Tap(cell.Object.Position);
            else World.Step();
        }
        var last = 0;
        Until(() =>
        {
            // nobody hits the same button sixty times a second
            if (World.Clock.Frame - last > World.StepsPerSecond / 2 && ButtonThatLeadsOn() is { } button)
            {
                last = World.Clock.Frame;
                Tap(button.Object.Position);
            }
            return LevelBuilder.ActiveLevel != level;
        }, "the end of a won level");
    }

    public void TapLevelButton() => Tap(MapManager.Instance!.Page.LevelButton.Object.Position);

    /// <summary>The green button of the dialog that is open, or null.</summary>
    public static PushButton? ButtonThatLeadsOn() => DialogManager.Instance.GetActiveDialog()?.Object.CollectBelow<PushButton>()
        .Find(static button => button.Look == ButtonLook.Mint && button.Get<Collider>() is { Working: true });

    public void Tap(Vector3 place)
    {
        var view = Camera.Main!.ToView(new Vector2(place.X, place.Y)) * World.Screen.Size;
        World.Input.Press(view);
        World.Step();
        World.Step();
        World.Input.Release(view);
        World.Step();
    }

    public void Dispose()
    {
        World.Dispose();
        _binding.Dispose();
        Assert.Empty(_failures);
    }
}
