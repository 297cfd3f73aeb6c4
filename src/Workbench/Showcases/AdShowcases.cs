using Lumo.Game.Advertisements;
using Lumo.Game.Data;

namespace Lumo.Workbench;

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
    private static void Map() => Show(PageShowcases.LivesPage);

    [Showcase("OutOfLivesDialogWithVideo")]
    private static void OutOfLives() => Show(LevelDialogShowcases.OutOfLives);

    [Showcase("EgoDialogWithVideo")]
    private static void Ego() => Show(LevelDialogShowcases.Ego);

    [Showcase("WinDialogWithVideo")]
    private static void Win() => Show(LevelDialogShowcases.Win);

    [Showcase("LostDialogWithVideo")]
    private static void Lost() => Show(LevelDialogShowcases.Lost);

    /// <summary>A button for each manner in which a video can end. The number counts the answers that reach the game.</summary>
    [Showcase("VideoAnswers")]
    private static void Answers()
    {
        var (cinema, answers) = (new MadeUpCinema(), 0);
        Neighbours.Advertisements = new ADControl(cinema);
        var title = new Text("0");
        DialogShowcases.ShowButtons(title, [.. Manners.Select(manner => (manner.Name, (Action)(() =>
        {
            cinema.Answers = manner.Answers;
            Neighbours.Advertisements.ShowWatchVideo(WatchVideoType.MainCoin, new(watched => title.Words = $"{++answers}: {(watched ? "+" : "-")}"));
        })))]);
    }

    /// <summary>Another game that the provider would like to tell of.</summary>
    [Showcase("Promotion")]
    private static void Promotion()
    {
        var control = new ADControl(new MadeUpCinema());
        DialogShowcases.BuildScene();
        control.GetGamePromotionData(1, static (promotion, icon) => DialogManager.Instance.ShowDialog(new Template("Promotion", () => Kit.Dialog(
            new GenericMessageDialog(), new Text(promotion!.Title), new(Kit.PanelWidth, 6),
            ItemPictures.Draw(icon ?? Art.Ui.Gift, new(0, 1.1f), 1.8f),
            Kit.Paragraph(new Text(promotion.Description), new(0, -0.5f), Inks.Dark, 4, new(5.6f, 1.2f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.9f), 3.2f, () => ADControl.ClickGamePromotionAD(promotion, 1))))));
    }

    /// <summary>Opens another showcase for a player with videos and a banner.</summary>
    private static void Show(Action showcase)
    {
        Neighbours.Advertisements = new ADControl(new MadeUpCinema { HasBanner = true });
        showcase();
    }
}
