using Lumo.Game.Core;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;

namespace Lumo.Game.Advertisements;

/// <summary>The game as it is for players who can watch videos.</summary>
internal static class AdShowcases
{
    private static readonly (string Name, AdPlayResultCode[] Answers)[] Manners =
    [
        ("Watched", [AdPlayResultCode.Success]),
        ("Left early", [AdPlayResultCode.Skipped]),
        ("Nothing there", [AdPlayResultCode.NoData]),
        ("Limit", [AdPlayResultCode.Limit]),
        ("Twice", [AdPlayResultCode.Success, AdPlayResultCode.Success]),
        ("Never", []),
    ];

    [Showcase("MapWithVideos")]
    private static void Map() => Show("LivesPage");

    [Showcase("OutOfLivesDialogWithVideo")]
    private static void OutOfLives() => Show("OutOfLivesDialog");

    [Showcase("EgoDialogWithVideo")]
    private static void Ego() => Show("EgoDialog");

    [Showcase("WinDialogWithVideo")]
    private static void Win() => Show("WinDialog");

    [Showcase("LostDialogWithVideo")]
    private static void Lost() => Show("LostDialog");

    /// <summary>A button for each manner in which a video can end. The number counts the answers that reach the game.</summary>
    [Showcase("VideoAnswers")]
    private static void Answers()
    {
        var (cinema, answers) = (new MadeUpCinema(), 0);
        Neighbours.Advertisements = new ADControl(cinema);
        DialogShowcases.BuildScene();
        DialogManager.Instance.ShowDialog(new Template("Answers", () =>
        {
            var title = new Text("0");
            var buttons = Manners.Select((manner, i) => PushButton.Build("", ButtonLook.Mint, new(0, 3 - 1.25f * i), 4.9f, () =>
            {
                cinema.Answers = manner.Answers;
                Neighbours.Advertisements.ShowWatchVideo(WatchVideoType.MainCoin, watched => title.Words = $"{++answers}: {(watched ? "+" : "-")}");
            })).ToArray();
            foreach (var (button, manner) in buttons.Zip(Manners)) button.Get<PushButton>()!.Caption.Words = manner.Name;
            return Kit.Dialog(new GenericMessageDialog(), title, new(Kit.PanelWidth, 10.2f), buttons);
        }));
    }

    /// <summary>Opens another showcase for a player with videos and a banner.</summary>
    private static void Show(string name)
    {
        Neighbours.Advertisements = new ADControl(new MadeUpCinema { HasBanner = true });
        Showcases.Find()[name]();
    }
}
