using Lumo.Game.Core.Figures;
using Lumo.Game.Core.Lists;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Reports;
using Lumo.Game.Social;
using Lumo.Game.Store;

namespace Lumo.Game.Map;

/// <summary>The page of lives: how many there are, when the next one comes back, and those that were sent to the player.</summary>
public sealed class LivesPage : Component, IUpdated, ILocalized
{
    /// <summary>Where it lies, seen from the map.</summary>
    public const int Slide = -1;

    private const float HeadHeight = 1.75f, FootHeight = 1.15f, RowPitch = 1.24f, EmptyHeight = 7;
    private const float FlightSeconds = 0.35f;

    private readonly TabBar _tabs;
    private readonly Text _count = Kit.Words(ButtonLook.Red.Ink, 8.6f, 1.2f);
    private readonly Text _next = Kit.Words(Inks.Dark, 6, 3.2f);
    private readonly SceneObject _nextLabel = Kit.Label(Term.NextLife, new(0, 0.36f), Inks.Soft, 3.9f, 3.2f);
    private readonly SceneObject _lives, _empty;

    /// <summary>Leads to those who can be asked for lives.</summary>
    private readonly PushButton _toTeam = PushButton.Build("", ButtonLook.Violet, default, 4.6f, SharedSlide.GoToTeams, 5.4f).Get<PushButton>()!;

    /// <summary>Another reason to have a team.</summary>
    private readonly Text _teamPrize = new();

    private readonly PooledScrollController<InboxEntity> _rows;
    private int _gifts = -1;

    private LivesPage(TabBar tabs, bool isEmpty, float height)
    {
        _tabs = tabs;
        var foot = SocialHelper.IsOpen ? FootHeight : 0;
        if (isEmpty) height = MathF.Min(EmptyHeight + foot, height);
        var top = height / 2 - 1.1f;
        var headY = top - HeadHeight / 2;
        var listSize = new Vector2(Kit.PanelWidth - 0.72f, top - HeadHeight + height / 2 - 0.38f - foot);
        _lives = new SceneObject("Lives", at: new(-1.75f, headY))
        {
            BeatingHeart.Build(Art.Ui.Heart, default, 1.5f), new SceneObject("Count", at: new(0, 0.03f)) { _count },
        };
        _empty = new SceneObject("Empty")
        {
            ItemPictures.Draw(Art.Ui.Envelope, new(0, 0.55f), 1.2f),
            Kit.Paragraph(Term.LivesPageMessage, new(0, -0.75f), Inks.Soft, 3.9f, new(listSize.X - 0.6f, 1.2f)),
        };
        var tray = new ListTray(listSize);
        _rows = new PooledScrollController<InboxEntity>(tray.Scroll, new Template("LifeRow", () => new LifeRow(GetLife).Object), RowPitch, static (row, gift) => row.Get<LifeRow>()!.Show(gift))
        {
            Margin = 0.08f,
        };
        var hodge = HodgeLook.BuildAsleep();
        hodge.LocalPosition = new Vector3(0, 0.12f, 0);
        hodge.LocalScale *= 0.72f;
        var panel = PageLook.Panel(Term.TabLives, height, hodge,
            _lives,
            new SceneObject("Next", at: new(1, headY)) { _nextLabel, new SceneObject("Time left") { _next } },
            new SceneObject("Inbox", at: new(0, top - HeadHeight - listSize.Y / 2))
            {
                tray.Object,
                _empty,
            });
        panel.Add(this);
        if (foot == 0) return;
        // beside each other, as a low window has few rows to spare
        var footY = FootHeight / 2 + 0.32f - height / 2;
        _toTeam.Object.LocalPosition = new Vector3(1.1f, footY, 0);
        _toTeam.Object.LocalScale = new Vector3(0.72f);
        _toTeam.Object.AnswerOnMap();
        panel.Add(_toTeam.Object);
        panel.Add(Kit.Paragraph(_teamPrize, new(-1.9f, footY + 0.08f), Inks.Soft, 3.4f, new(2.1f, 1)));
    }

    private static InboxDAO Inbox => InboxDAO.Instance;

    /// <param name="tabs">Tells of lives that wait here.</param>
    public static SceneObject Build(TabBar tabs) => TallPage.Build(Term.TabLives, 2.35f, static () => Inbox.GetCount() == 0, (isEmpty, height) => new LivesPage(tabs, isEmpty, height).Object);

    public void Update()
    {
        if (Inbox.GetCount() != _gifts) ShowGifts();
    }

    public void Localized()
    {
        ShowLives();
        _rows.UpdateAllEntries();
    }

    protected override void OnStart() => Run(CountDown());

    private IEnumerator<Wait> CountDown()
    {
        while (true)
        {
            ShowLives();
            yield return Wait.Seconds(1);
        }
    }

    private void ShowLives()
    {
        var (timeLeft, lives) = LifeStatusHelper.Instance.CurrentLifeData();
        _count.Words = lives.ToString();
        var isFull = lives >= LifeStatusHelper.MaximumLifes;
        _next.Words = isFull ? Localization.Get(Term.Full) : StringFormatUtils.FormatSeconds(timeLeft, false);
        _next.Object.LocalPosition = new Vector3(0, isFull ? 0 : -0.3f, 0);
        _nextLabel.Active = !isFull;
        _toTeam.Caption.Words = Localization.Get(FastPropertiesHelper.Instance.IsInSocialTeam ? Term.AskFriends : Term.FindTeam);
        _teamPrize.Words = Localization.Get(Term.TeamPrize, StoreManager.TeamPrize);
    }

    private void ShowGifts()
    {
        _gifts = Inbox.GetCount();
        _tabs[Slide].ShowCount(_gifts);
        _empty.Active = _gifts == 0;
        _rows.UpdateDataProvider(Inbox.GetAllEntries() ?? []);
    }

    /// <summary>Takes a life that was sent to the player, if there is room for it. Where there are videos it costs one.</summary>
    private void GetLife(int id, SceneObject heart)
    {
        if (!HasRoom()) return;
        if (!Neighbours.Advertisements.HasVideos) TakeLife(id, heart);
        else
            Neighbours.Advertisements.ShowWatchVideo(WatchVideoType.LifeDonate, new(watched =>
            {
                // a life can have come back meanwhile: then the other one goes on waiting here
                if (watched && HasRoom()) TakeLife(id, heart);
            }));
    }

    private static bool HasRoom()
    {
        if (LifeStatusHelper.Instance.CurrentLifeData().LivesCount < LifeStatusHelper.MaximumLifes) return true;
        Neighbours.Map.ShowError(Term.LivesAreFull);
        return false;
    }

    private void TakeLife(int id, SceneObject heart)
    {
        EventSender.Listener?.Hear(TeamReports.LifeUse(Inbox.GetAllEntries()?.Find(entry => entry.Id == id)?.MessageId ?? ""));
        Inbox.RemoveEntry(id);
        Reward.Give(InventoryItemType.Life, 1);
        AudioManager.Play(AudioTag.UiLifeFill);
        Routine.InScene(Fly(heart.Position, heart.Scale));
    }

    /// <summary>Its row is gone at once, and the next one looks the same: the heart shows where the life goes.</summary>
    private static IEnumerator<Wait> Fly(Vector3 start, Vector3 scale)
    {
        var flying = new SceneObject("Heart") { new Sprite(Art.Ui.Heart) { Layer = Layers.UI, Order = 1 } }.Enter();
        (flying.Position, flying.LocalScale) = (start, scale);
        // without the last gift the page is laid out anew, and the lives stand elsewhere
        yield return Wait.Frame;
        var page = World.Current.Objects.Find<LivesPage>()!;
        flying.ScaleTo(1.5f * scale, FlightSeconds);
        yield return flying.MoveTo(page._lives.Position, FlightSeconds).Ease(Ease.InQuad);
        flying.Destroy();
        if (page == null) yield break;
        page._lives.KillTweens(complete: true);
        page._lives.PunchScale(0.15f, 0.4f, 6);
        page.ShowLives();
    }
}
