using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Rewards;

namespace Lumo.Game.Dialogs;

/// <summary>Nine cards lie face down, and the player may turn one. What the others would have been shows afterwards.</summary>
public sealed class DailyBonusDialog : StageDialog
{
    private const float Pitch = 2.45f, RowPitch = 2.95f, CardScale = 0.95f, DealSeconds = 0.6f, BetweenCards = 0.08f, TextSeconds = 0.4f;
    private const int Columns = 3, CoinsToSee = 10;

    private static readonly Vector2 MiddleAt = new(0, 0.35f), ButtonAt = new(0, -5.55f), TitleAt = new(0, 5.85f), InfoAt = new(0, -4.25f);

    /// <summary>From beyond the screen's edge.</summary>
    private static readonly Vector2 WayIn = new(0, 5);

    private readonly List<RewardCard> _cards = [];
    private readonly Text _infoText = Kit.Words(Inks.Light, 5, 7);
    private readonly SceneObject _claimButton, _title = Kit.Label(Term.DailyBonus, TitleAt + WayIn, Inks.Title, 8, 7.2f), _info;
    private (InventoryItemType Item, int Amount)? _selected;

    private DailyBonusDialog()
    {
        _claimButton = PushButton.Build(Term.Claim, ButtonLook.Mint, ButtonAt, 4.2f, ClaimDailyBonus);
        _claimButton.Active = false;
        _info = new SceneObject("Info", at: InfoAt - WayIn) { _infoText };
    }

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("DailyBonusDialog", static () => new DailyBonusDialog().Build()));

    public override void OnDialogClosed()
    {
        var start = new Vector3(0, -2.45f, 0);
        if (_selected is (InventoryItemType.Coins, var coins)) Neighbours.Map.FlyCoins(coins, CoinsToSee, start);
        if (_selected is (InventoryItemType.Life, var lives)) Neighbours.Map.FlyLives(lives, start);
        base.OnDialogClosed();
    }

    protected override IEnumerator<Wait> Play()
    {
        _infoText.Words = Localization.Get(Term.DailyBonusPick);
        var rewards = DailyBonusHelper.Instance.GetDailyBonusRewards();
        _title.LocalMoveTo(TitleAt, TextSeconds).Ease(Ease.OutBack, 1).After(0.2f);
        yield return Wait.Seconds(0.4f);
        for (var i = 0; i < rewards.Count; i++)
        {
            var card = RewardCard.BuildDaily(rewards[i].Item, rewards[i].Amount);
            card.Object.LocalPosition = new Vector3(0, -9, 0);
            card.Object.LocalScale = new Vector3(CardScale);
            Object.Add(card.Object);
            _cards.Add(card);
            card.Rock();
            card.Object.LocalMoveTo(PlaceOf(i), DealSeconds).Ease(Ease.OutBack, 0.8f);
            AudioManager.Play(AudioTag.DailyBonusCardFly, PlayMode.Multiple);
            yield return Wait.Seconds(BetweenCards);
        }
        _info.LocalMoveTo(InfoAt, TextSeconds).Ease(Ease.OutBack, 1);
        yield return Wait.Seconds(DealSeconds);
        for (var i = 0; i < _cards.Count; i++)
        {
            var number = i;
            _cards[i].Object.Tag = SpriteButtonListener.SpriteButtonDialogTag;
            _cards[i].Object.Add(new Collider(2.2f, 2.7f));
            _cards[i].Object.Add(new EventBasedButton(() => OnItemClicked(number)));
        }
        while (true)
        {
            yield return Wait.Seconds(Chance.Looks.Range(1.8f, 3));
            if (_selected != null) yield break;
            Chance.Looks.Pick(_cards).Fidget();
        }
    }

    private void OnItemClicked(int number)
    {
        if (_selected != null) return;
        _selected = DailyBonusHelper.Instance.PickDailyBonusReward(number);
        DailyBonusHelper.Instance.WaitForClaim();
        Run(Reveal(_cards[number]));
    }

    private IEnumerator<Wait> Reveal(RewardCard picked)
    {
        foreach (var card in _cards) card.Object.KillTweens();
        // in front of the others
        picked.Object.LocalPosition -= Vector3.UnitZ;
        picked.Object.ScaleTo(1.35f, 0.3f).Ease(Ease.OutBack);
        yield return picked.Turn(AudioTag.DailyBonusCardTurn);
        picked.Explode();
        picked.Shine();
        AudioManager.Play(AudioTag.DailyBonusCardLand);
        _infoText.Words = Localization.Get(Term.DailyBonusTomorrow);
        yield return Wait.Seconds(0.7f);
        foreach (var card in _cards)
        {
            if (card == picked) continue;
            card.Turn();
            card.Object.ScaleTo(0.8f, 0.2f);
            yield return Wait.Seconds(0.05f);
        }
        PopUp(_claimButton);
    }

    private void ClaimDailyBonus()
    {
        if (_selected is not { } reward) return;
        DailyBonusHelper.Instance.ClaimDailyBonusClicked(reward.Item, reward.Amount);
        EventSender.Listener?.Hear(PlayerReports.DailyBonusClaim(reward.Item, reward.Amount));
        Close();
    }

    private static Vector2 PlaceOf(int card) => MiddleAt + new Vector2(Pitch * (card % Columns - 1), RowPitch * (1 - card / Columns));

    private SceneObject Build() => new("DailyBonusDialog")
    {
        new SortingGroup { Layer = Layers.Dialogs },
        this,
        NightStage.Build(MiddleAt),
        _title,
        _info,
        _claimButton,
    };
}
