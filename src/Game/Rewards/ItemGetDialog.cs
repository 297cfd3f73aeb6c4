using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Rewards;

/// <summary>Shows the player what is new in the purse, card after card. A tap makes the rest of them hurry.</summary>
public sealed class ItemGetDialog : StageDialog
{
    private const int Columns = 3;
    private const float Pitch = 2.4f, RowPitch = 2.95f;

    private static readonly Vector2 Middle = new(0, 0.9f), CardsFrom = new(0, -7.5f), ButtonAt = new(0, -5.1f);

    private readonly Goods _rewards;
    private readonly Action? _closed;
    private readonly SceneObject _continueButton;
    private bool _hurries, _isRevealed;

    private ItemGetDialog(Goods rewards, Action? closed)
    {
        _rewards = rewards;
        _closed = closed;
        _continueButton = PushButton.Build(Term.Continue, ButtonLook.Mint, ButtonAt, 4.6f, Close);
        _continueButton.Active = false;
    }

    /// <param name="rewards">They belong to the player already.</param>
    /// <param name="closed">Called when the player has seen them.</param>
    public static void Show(Goods rewards, Action? closed = null)
    {
        DialogManager.Instance.ShowDialog(new Template("ItemGetDialog", () => new ItemGetDialog(rewards, closed).Build()));
        // in reports and for the backend all that comes on cards is out of a chest
        EventSender.Listener?.Hear(PlayerReports.LumoChest(rewards));
        Neighbours.Backend.SyncChest();
    }

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        FlyCoins(_rewards.FirstOrDefault(static reward => reward.Item == InventoryItemType.Coins).Amount);
        _closed?.Invoke();
    }

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(0.4f);
        for (var i = 0; i < _rewards.Count; i++)
        {
            var card = RewardCard.Build(_rewards[i].Item, _rewards[i].Amount);
            card.Object.LocalPosition = new Vector3(CardsFrom, 0);
            Object.Add(card.Object);
            yield return _hurries ? card.Drop(PlaceOf(i)) : card.Fly(Middle, PlaceOf(i));
        }
        _isRevealed = true;
        PopUp(_continueButton);
    }

    private void Tap()
    {
        if (_isRevealed) Close();
        else _hurries = true;
    }

    /// <summary>In rows of three. All of them together stand in the middle.</summary>
    private Vector2 PlaceOf(int card)
    {
        var (row, rows) = (card / Columns, (_rewards.Count - 1) / Columns + 1);
        var inRow = Math.Min(Columns, _rewards.Count - row * Columns);
        return Middle + new Vector2(Pitch * (card % Columns - (inRow - 1) / 2f), RowPitch * ((rows - 1) / 2f - row));
    }

    private SceneObject Build() => new("ItemGetDialog")
    {
        new SortingGroup { Layer = Layers.Dialogs },
        this,
        NightStage.Build(Middle),
        new SceneObject("Everywhere", tag: SpriteButtonListener.SpriteButtonDialogTag) { new EventBasedButton(Tap), new Collider(30, 30) },
        _continueButton,
    };
}
