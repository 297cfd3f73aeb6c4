using Lumo.Game.Core.Figures;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Rewards;

namespace Lumo.Game.Dialogs;

/// <summary>
/// Three stars over a ribbon in a festive night; below it the score, the goals, and Mirelle who dances on the button.
/// Its middle is that of the screen.
/// </summary>
internal static class WinLook
{
    public static WinStar[] BuildStars() =>
    [
        new(at: new(-2.18f, 3.36f), size: 0.8f, lean: 11, start: new(-1.76f, 8.55f), AudioTag.UiPopupStar1),
        new(at: new(0, 4.42f), size: 1.06f, lean: 0, start: new(0, 8.69f), AudioTag.UiPopupStar2),
        new(at: new(2.18f, 3.36f), size: 0.8f, lean: -11, start: new(2.37f, 8.4f), AudioTag.UiPopupStar3),
    ];

    public static SceneObject Build(WinDialog dialog, Level level)
    {
        var tray = new SceneObject("Goals", at: new(-1.44f, -1.25f)) { new Arrival(Arrives.Springing), Kit.Stretched(Art.Ui.Tray, default, new(2.95f, 1.95f)) };
        foreach (var goal in dialog.Goals) tray.Add(goal.Object);
        return new SceneObject("WinDialog")
        {
            new SortingGroup { Layer = Layers.Dialogs },
            dialog,
            NightStage.Build(new(0, 3.2f), level.Request.IsStage ? 0 : Episodes.OfLevel(level.LevelNo)),
            dialog.Confetti.Object,
            dialog.Stars[0].Object,
            dialog.Stars[2].Object,
            dialog.Stars[1].Object,
            new SceneObject("Panel", at: new(0, -1.5f)) { new Arrival(Arrives.Growing), Kit.Panel(new(Kit.PanelWidth, 6.5f)) },
            Kit.Ribbon(level.Request.IsStage ? (Title)Term.StageCompleted with { IsViolet = true } : Term.LevelCompleted, new(0, 1.39f), 7.56f),
            new SceneObject("Score", at: new(-1.44f, 0.15f)) { new Arrival(Arrives.Springing), dialog.Score },
            tray,
            VideoButton.BuildBeside(WatchVideoType.SettlementCoin, Art.Ui.Coin, dialog.OnVideoClick, new(0, -3.3f), 5.87f,
                (at, width) => PushButton.Build(Term.Continue, ButtonLook.Mint, at, width, dialog.OnContinueClick)),
            new SceneObject("Dance floor", at: new(2.05f, -2.72f), scale: 0.82f) { new Arrival(Arrives.Springing), MirelleLook.BuildDancing() },
            new SceneObject("Level", at: new(0, 2.2f)) { new Arrival(Arrives.Springing), Kit.Stretched(Art.Ui.Pill, default, new(2.4f, 0.62f)), new SceneObject { dialog.TitleLabel } },
        };
    }
}
