using System.Globalization;
using Lumo.Game.Core.Audio;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;

namespace Lumo.Game.Scenes;

/// <summary>The page of lives: how many there are, when the next one comes back, and those that were given to the player.</summary>
public sealed class LivesPage : Component, ITimer
{
    private readonly Text _count = Kit.Words(Inks.Outlined("#FFFFFF", "#8E1A45"), 13, 1.6f);
    private readonly Text _next = Kit.Words(Inks.Dark, 5, 5.6f);
    private readonly SceneObject _message = Kit.Paragraph(Term.LivesPageMessage, new(0, -2.05f), Inks.Soft, 3.6f, new(5.4f, 1));
    private readonly SceneObject _takeButton;
    private readonly TabBar _tabs;

    private LivesPage(TabBar tabs)
    {
        _tabs = tabs;
        _takeButton = PushButton.Build("", ButtonLook.Mint, new(0, -2), 4.6f, Take, 5);
    }

    private static InboxDAO Inbox => InboxDAO.Instance;

    /// <param name="tabs">Tells of lives that wait here.</param>
    public static SceneObject Build(TabBar tabs)
    {
        var page = new LivesPage(tabs);
        var built = PageLook.Build(Term.TabLives, 6.2f, PageLook.Figure(Art.Figures.HodgeSleeping, new(0.1f, -0.25f), 0.8f),
            new SceneObject("Heart", at: new(0, 0.55f), scale: 2.1f * Kit.PictureScale) { new Sprite(Art.Ui.Heart) },
            new SceneObject("Count", at: new(0, 0.6f)) { page._count },
            new SceneObject("Next", at: new(0, -1.15f)) { page._next },
            page._message, page._takeButton);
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

        var gifts = Inbox.GetCount();
        _tabs.ShowCount(-1, gifts);
        _message.Active = gifts == 0;
        _takeButton.Active = gifts > 0;
        _takeButton.Get<PushButton>()!.Caption.Words = Localization.Get(Term.TakeLife, gifts);
    }

    /// <summary>Takes the oldest of the lives that were given to the player, if there is room for it.</summary>
    private void Take()
    {
        if (Inbox.GetAllEntries() is not [var gift, ..]) return;
        if (LifeStatusHelper.Instance.GetNumberOfLives() >= LifeStatusHelper.MaximumLifes)
        {
            MapManager.Instance!.ShowErrorMessage(Localization.Get(Term.LivesAreFull));
            return;
        }
        Inbox.RemoveEntry(gift.Id);
        LifeStatusHelper.Instance.IncreaseLife(syncNow: true);
        AudioManager.Play(AudioTag.UiLifeFill);
        Show();
    }
}
