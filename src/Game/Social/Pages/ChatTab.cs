using Lumo.Game.BadWords;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>The chat, a field to write into, and a button to ask the others for lives.</summary>
internal sealed class ChatTab : Component, IUpdated, IPaused, IContinued
{
    private const float FootHeight = 1.25f;
    private const int MostCharacters = 140;

    private readonly SocialHelper _helper;
    private readonly SceneObject _ask;
    private readonly TextField _input;
    private readonly Text _wait = Kit.Words(Inks.Outlined("#FFFFFF", "#3A1C86"), 2.6f, 1.3f);
    private int _seconds = -1;

    private ChatTab(SocialHelper helper, Vector2 size)
    {
        _helper = helper;
        var y = (FootHeight - size.Y) / 2 - 0.04f;
        _ask = Kit.RoundButton(Art.Ui.KnobMint, helper.Lives.Ask, new(0.5f - size.X / 2, y));
        _ask.Add(ItemPictures.Draw(Art.Ui.Heart, new(0, 0.04f), 0.62f));
        _ask.Add(new SceneObject("Wait", at: new(0, -0.42f), scale: 1 / Kit.PictureScale) { _wait });
        _input = InputBox.Build(Term.ChatHint, new(0, y), new(size.X - 2.2f, 1.1f), MostCharacters);
    }

    public static SceneObject Build(SocialHelper helper, Vector2 at, Vector2 size)
    {
        var tab = new ChatTab(helper, size);
        tab._input.Entered += tab.OnEntered;
        return new SceneObject("ChatTab", at: at)
        {
            tab,
            ChatList.Build(helper, new(0, FootHeight / 2), size - new Vector2(0, FootHeight)),
            tab._ask,
            tab._input.Object,
            Kit.RoundButton(Art.Ui.ButtonNext, tab.Send, new(size.X / 2 - 0.5f, tab._input.Object.LocalPosition.Y)),
        };
    }

    public void Update()
    {
        var seconds = _helper.Lives.SecondsUntilAsk;
        if (seconds == _seconds) return;
        _seconds = seconds;
        _wait.Words = seconds == 0 ? "" : StringFormatUtils.FormatTimeLeftString(seconds, false);
        _ask.Get<Sprite>()!.Picture = seconds == 0 ? Art.Ui.KnobMint : Art.Ui.KnobOff;
    }

    /// <summary>Time may have passed that the game has not seen.</summary>
    public void Paused(bool away)
    {
        if (!away && Working) _helper.Lives.RequestMyLifeRequests();
    }

    public void ContinueFrom(IContinued before) => _input.Value = ((ChatTab)before)._input.Value;

    /// <summary>Whoever has said something goes on typing.</summary>
    private void OnEntered()
    {
        Send();
        _input.Focus();
    }

    private void Send()
    {
        if (!_helper.Session.IsAuthenticated)
        {
            Neighbours.Map.ShowError(Term.Error_Connection);
            return;
        }
        var (message, filter) = (_input.Value, BadWordFilter.GetFilter());
        if (!_helper.Chat.IsEnabled) Neighbours.Map.ShowError(Term.ChatDisabledInfoMessage);
        else if (!filter.FreeChat && !filter.IsMessageValid(message, UserSettings.Instance.GetLanguage())) Neighbours.Map.ShowError(Term.BadWordWarning);
        else _helper.Chat.Send(message);
        _input.Value = "";
    }
}
