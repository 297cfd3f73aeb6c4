using System.Globalization;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;

namespace Lumo.Game.Scenes;

/// <summary>The page of lives: how many there are, and when the next one comes back.</summary>
public sealed class LivesPage : Component, ITimer
{
    private readonly Text _count = Kit.Words(Inks.Outlined("#FFFFFF", "#8E1A45"), 13, 1.6f);
    private readonly Text _next = Kit.Words(Inks.Dark, 5, 5.6f);

    public static SceneObject Build()
    {
        var page = new LivesPage();
        var built = PageLook.Build(Term.TabLives, 6.2f, PageLook.Figure(Art.Figures.HodgeSleeping, new(0.1f, -0.25f), 0.8f),
            new SceneObject("Heart", at: new(0, 0.55f), scale: 2.1f * Kit.PictureScale) { new Sprite(Art.Ui.Heart) },
            new SceneObject("Count", at: new(0, 0.6f)) { page._count },
            new SceneObject("Next", at: new(0, -1.15f)) { page._next },
            Kit.Paragraph(Term.LivesPageMessage, new(0, -2.05f), Inks.Soft, 3.6f, new(5.4f, 1)));
        built.Add(page);
        return built;
    }

    public void DecreaseTimeLeft() => Show();

    protected override void OnWake()
    {
        Localization.Localized += Show;
        TimerHelper.Instance.RegisterTimer(this);
        Show();
    }

    protected override void OnDestroyed() => Localization.Localized -= Show;

    private void Show()
    {
        var lives = LifeStatusHelper.Instance.CurrentLifeData();
        _count.Words = lives.LivesCount.ToString(CultureInfo.InvariantCulture);
        _next.Words = lives.LivesCount >= LifeStatusHelper.MaximumLifes
            ? Localization.Get(Term.Full)
            : Localization.Get(Term.NextLife) + " " + StringFormatUtils.FormatSeconds(lives.TimeLeft, false);
    }
}
