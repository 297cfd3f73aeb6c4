using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Reports;

namespace Lumo.Game.Rewards;

/// <summary>
/// Opens a chest: it falls down, bursts at a tap, and deals its rewards as cards. What is in it is drawn at that tap and
/// belongs to the player as soon as the last card lies there.
/// </summary>
public sealed class ChestDialog : StageDialog
{
    private const float CardPitch = 2.4f, FallAfter = 0.5f;

    private static readonly Vector2 ChestAt = new(0, -1.9f), CardsAt = new(0, 2.9f), CardShownAt = new(0, 0.7f), ButtonAt = new(0, -5.1f);

    private readonly Func<Goods> _draw;
    private readonly Action<Goods> _grant;
    private readonly Animator _chest;
    private readonly SceneObject _cards = new("Cards", at: CardsAt), _openButton, _claimButton;
    private readonly Particles _burst = new(Debris.Sparkles with { Bursts = [new(0, 34, 40)], Speed = (3, 11), Size = (0.3f, 0.7f), Life = (0.5f, 1.1f), Direction = 90, Spread = 70, Pull = new(0, -6), Colors = [Color.White, Debris.Gold] }) { PlaysOnWake = false };
    private readonly Particles _dust = new(Debris.Puff with { Bursts = [new(0, 12, 14)], Area = new(1.7f, 0.2f), Speed = (0.8f, 2.6f), Size = (0.5f, 1), Radiates = true }) { PlaysOnWake = false };
    private int _coins;

    /// <param name="parts">How the chest looks.</param>
    /// <param name="draw">Draws what is in it.</param>
    /// <param name="grant">Gives it to the player, and takes what the chest has cost.</param>
    private ChestDialog(ChestParts parts, Func<Goods> draw, Action<Goods> grant)
    {
        (_draw, _grant) = (draw, grant);
        _chest = ChestLook.Build(parts, ChestAt, Land, () => _burst.Play());
        _openButton = PushButton.Build(Term.Open, ButtonLook.Mint, ButtonAt, 4.2f, OpenChest);
        _claimButton = PushButton.Build(Term.Claim, ButtonLook.Mint, ButtonAt, 4.2f, Close);
        _openButton.Active = _claimButton.Active = false;
    }

    /// <summary>The rewards are so great that they are counted on their cards.</summary>
    private bool CountsUp { get; init; }

    /// <param name="claimed">Called when the rewards belong to the player.</param>
    public static void ShowLumoChest(Action claimed) => Show("LumoChestDialog", () => new ChestDialog(
        new(Art.Ui.LevelChestBase, Art.Ui.LevelChestLid, Art.Ui.LevelChestLidOpen), ChestHelper.Instance.GetLumoChestRewards, rewards =>
        {
            Reward.Give(rewards, LivesGo.UpToFull);
            ChestHelper.Instance.UpdateLevelLumoChestId();
            EventSender.Listener?.Hear(PlayerReports.LumoChest(rewards));
            Neighbours.Backend.SyncChest();
            claimed();
        }));

    /// <param name="claimed">Called when the rewards belong to the player.</param>
    public static void ShowStarChest(Action claimed) => Show("StarChestDialog", () => new ChestDialog(
        new(Art.Ui.StarChestBase, Art.Ui.StarChestLid, Art.Ui.StarChestLidOpen), ChestHelper.Instance.GetStarChestRewards, rewards =>
        {
            var stars = InventoryHelper.Instance.GetItemAmount(InventoryItemType.Stars);
            InventoryHelper.Instance.SetItemAmount(InventoryItemType.Stars, stars % ChestHelper.StarChestCollectCount, notSynced: true, syncNow: true);
            Reward.Give(rewards, LivesGo.UpToFull);
            MapLessons.Complete(MapLessons.KeyStarChestOpen);
            EventSender.Listener?.Hear(PlayerReports.StarChest(rewards));
            claimed();
        }));

    /// <summary>The chest that the player's team has filled.</summary>
    /// <param name="claim">Ends the event, and tells the backend of the chest and of what was in it together.</param>
    public static void ShowTeamChest(Action<Goods> claim) => Show("TeamChestDialog", () => new ChestDialog(
        new(Art.Ui.TeamChestBase, Art.Ui.TeamChestLid, Art.Ui.TeamChestLidOpen), ChestHelper.Instance.GetTeamChestRewards, rewards =>
        {
            Reward.Give(rewards, LivesGo.UpToFull, syncNow: false);
            claim(rewards);
        })
    {
        CountsUp = true,
    });

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        FlyCoins(_coins);
    }

    private static void Show(string name, Func<ChestDialog> make) =>
        DialogManager.Instance.ShowDialog(new Template(name, () => make().Build()));

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(FallAfter);
        AudioManager.Play(AudioTag.ChestFly);
        _chest.Play(ChestLook.Fall);
        yield return Wait.While(() => _chest.IsPlaying);
        _chest.Play(ChestLook.Wait);
        PopUp(_openButton);
    }

    private void Land()
    {
        AudioManager.Play(AudioTag.UiEpisodeUnlockLand);
        _dust.Play();
    }

    private void OpenChest()
    {
        if (!_openButton.Active) return;
        _openButton.Active = false;
        Run(Deal());
    }

    private IEnumerator<Wait> Deal()
    {
        var rewards = _draw();
        AudioManager.Play(AudioTag.StarChestOpen3);
        _chest.Play(ChestLook.Open);
        yield return Wait.Seconds(0.3f);
        for (var i = 0; i < rewards.Count; i++)
        {
            var (type, count) = rewards[i];
            var card = RewardCard.Build(type, count);
            card.Object.LocalPosition = new Vector3(ChestAt - CardsAt, 0);
            _cards.Add(card.Object);
            if (i > 0) _chest.Play(ChestLook.Give);
            if (CountsUp) card.CountUp(count);
            yield return card.Fly(CardShownAt - CardsAt, new Vector2(CardPitch * (i - (rewards.Count - 1) / 2f), 0));
        }
        _coins = rewards.Where(static reward => reward.Item == InventoryItemType.Coins).Sum(static reward => reward.Amount);
        _grant(rewards);
        PopUp(_claimButton);
    }

    private SceneObject Build() => new("Chest")
    {
        new SortingGroup { Layer = Layers.Dialogs },
        this,
        NightStage.Build(ChestAt),
        new SceneObject("Dust", at: ChestAt - new Vector2(0, 1.7f)) { _dust },
        _chest.Object,
        // it begs for a tap itself
        new SceneObject("OnChest", at: ChestAt, tag: SpriteButtonListener.SpriteButtonDialogTag) { new EventBasedButton(OpenChest), new Collider(3.8f, 3.4f) },
        new SceneObject("Burst", at: ChestAt + new Vector2(0, 0.6f)) { _burst },
        _cards,
        _openButton,
        _claimButton,
    };
}
