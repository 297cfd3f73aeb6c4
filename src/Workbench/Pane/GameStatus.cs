using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>The foot of every page: how the game is, and how fast its time passes.</summary>
internal sealed class GameStatus(Bench bench, FPSMeter meter)
{
    public const float Height = 1.5f;

    private static readonly TextStyle Ink = new() { Ink = Color.Hex("#E4DAFF"), Weight = 0.03f };

    private readonly Text _words = new() { Style = Ink, Size = 2.9f, Fits = true };

    public SceneObject Build(Vector2 at, float width)
    {
        _words.Box = new(width - 0.6f, 0.6f);
        return new SceneObject("Status", at: at, z: -1)
        {
            PagePanel.Plate(default, new(width, Height), Color.Hex("#3A2A78")),
            new SceneObject("Words", at: new(0, 0.37f)) { _words },
            TimeScaleScroller.Build(bench, new(0, -0.3f), width - 0.6f),
        };
    }

    public void Refresh()
    {
        var pictures = Localization.Get(Term.WorkbenchPictures, MathF.Round(meter.CurrentFps));
        _words.Words = pictures + bench.Ask(static () => string.Concat(Describe().Select(static fact => " · " + fact)));
    }

    private static IEnumerable<string> Describe()
    {
        yield return LevelBuilder.ActiveLevel is { } level ? Localization.Get(Term.Level, level.LevelNo) : World.Current.Scenes.Current;
        yield return $"{Localization.Get(Term.Life)} {Number(LifeStatusHelper.Instance.CurrentLifeData().LivesCount)}";
        yield return $"{Localization.Get(Term.Coins)} {Number(InventoryHelper.Instance.GetItemAmount(InventoryItemType.Coins))}";
        yield return $"{Localization.Get(Term.WorkbenchStars)} {Number(InventoryHelper.Instance.GetItemAmount(InventoryItemType.Stars))}";
    }

    private static string Number(int number) => number.ToString();
}
