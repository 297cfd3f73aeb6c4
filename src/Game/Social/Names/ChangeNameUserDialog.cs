using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Store;

namespace Lumo.Game.Social;

/// <summary>Gives the player another name. The first one is free, and each later one costs more, up to a point.</summary>
public sealed class ChangeNameUserDialog : SimpleDialog
{
    private const int NameMinLength = 2, NameMaxLength = 12, MostCharacters = 15;
    private const string KeyChanges = "changename_time";

    private static readonly IReadOnlyList<int> _prices = [0, 30, 50, 100];

    private readonly Action _changed;
    private readonly TextField _name = InputBox.Build(Term.EnterNewName, new(0, 0.75f), new(5.6f, 1.1f), MostCharacters);
    private readonly Text _remark = new();
    private readonly PushButton _continueButton;

    private ChangeNameUserDialog(Action changed)
    {
        _changed = changed;
        _name.Changed += OnTextChange;
        var button = Price > 0
            ? PriceButton.Build(Term.OK, Price, ButtonLook.Mint, new(0, -1.9f), 4.6f, PostNick)
            : PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.9f), 3.2f, PostNick);
        _continueButton = button.Get<PushButton>()!;
        _continueButton.DisableButton();
        ShowPrice();
    }

    private static int Changes => (int)SimpleDbPropertyDao.Instance.FindNumberByKey(KeyChanges);

    private static int Price => _prices[Math.Clamp(Changes, 0, _prices.Count - 1)];

    /// <param name="changed">Called when the player has another name.</param>
    public static void Show(Action changed) =>
        DialogManager.Instance.ShowDialog(new Template("ChangeNameUserDialog", () => new ChangeNameUserDialog(changed).Build()));

    protected override void PlayedIn() => _name.Focus();

    private static bool HasChinese(string name) =>
        GameVersionManager.GameVersion != GameVersionType.DomesticAndroid && name.Any(static letter => letter is >= '\u4e00' and <= '\u9fa5');

    private void ShowPrice() => _remark.Words = Price > 0 ? Localization.Get(Term.ChangeNameWarning2, Price) : Localization.Get(Term.ChangeNameWarning);

    private void OnTextChange(string text)
    {
        var name = text.Trim();
        if (HasChinese(name))
        {
            _name.Value = name = "";
            _remark.Words = Localization.Get(Term.NameHasChinese);
        }
        else
        {
            _name.Value = text.TrimStart();
            if (name.Length > NameMaxLength) _remark.Words = Localization.Get(Term.NameIsTooLong, NameMaxLength);
            else ShowPrice();
        }
        _continueButton.EnableButton(when: name.Length is >= NameMinLength and <= NameMaxLength);
    }

    private void PostNick()
    {
        var (name, price, inventory) = (_name.Value.Trim(), Price, InventoryHelper.Instance);
        var before = UserIdHelper.Instance.NickName;
        if (name == before)
        {
            Close();
            return;
        }
        if (inventory.CachedCoin < price)
        {
            NoMoneyDialog.Show(price - inventory.CachedCoin, static _ => { });
            return;
        }
        _continueButton.DisableButton();
        Neighbours.Publisher.UpdateNickName(name, new(isAllowed => Answered(isAllowed, before, name, price)));
    }

    /// <summary>Only a new name costs coins.</summary>
    /// <param name="isAllowed">Null when nobody could say: then the name stays there for another try.</param>
    private void Answered(bool? isAllowed, string before, string name, int price)
    {
        if (isAllowed is not { } allowed)
        {
            if (this != null) _continueButton.EnableButton();
            NoConnectionDialog.Show();
            return;
        }
        if (allowed)
        {
            InventoryHelper.Instance.SpendItemIfPossible(InventoryItemType.Coins, price, syncNow: true);
            SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyChanges, Changes + 1);
            UserIdHelper.Instance.UpdateNickName(name);
            // the player is one of the members
            SocialHelper.Instance?.TellOfTeam();
            EventSender.Listener?.Hear(PlayerReports.ChangeName(before, name));
            _changed();
        }
        if (this != null) Close();
        NoticeDialog.Show(Term.YourName, allowed ? Localization.Get(Term.NameChanged, name) : Localization.Get(Term.NameRefused));
    }

    private SceneObject Build() => Kit.Dialog(this, Term.YourName, new(Kit.PanelWidth, 6.2f),
        _name.Object, Kit.Paragraph(_remark, new(0, -0.45f), Inks.Soft, 3.7f, new(5.6f, 1)), _continueButton.Object);
}
