using Lumo.Game.BadWords;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Draws the entries of the chat. The place of each is the middle of its upper edge.</summary>
internal static class ChatRowLook
{
    private const float Width = 5.6f, SpeechWidth = 4.5f, Margin = 0.28f, Letters = 3.7f, LineHeight = 0.4625f;
    private const float CardHeight = 1.5f;

    private static readonly TextStyle NameInk = Inks.Dark with { Ink = Color.Hex("#B0306A") };

    /// <param name="row">The entry.</param>
    /// <param name="helper">Knows what the player can do about it.</param>
    /// <param name="tapped">Told of a tap on what somebody else has said.</param>
    /// <param name="height">What it takes of the list.</param>
    public static SceneObject Build(ChatRow row, SocialHelper helper, Action<ChatMessage> tapped, out float height)
    {
        height = CardHeight;
        var built = row switch
        {
            { Stranger: { } stranger } => Stranger(stranger, helper),
            { LifeRequest: { } request } => Request(request, helper),
            { Message.Type: ChatMessageType.UserMessage } => Speech(row.Message, tapped, out height),
            _ => Notice(row.Message!, out height),
        };
        built.AnswerOnMap();
        return built;
    }

    /// <summary>What somebody has said: the player's own words stand on the right.</summary>
    private static SceneObject Speech(ChatMessage message, Action<ChatMessage> tapped, out float height)
    {
        var isOwn = message.FromId == UserIdHelper.Instance.UserId;
        var words = new Text(Clean(message.Message))
        {
            Style = Inks.Dark,
            Size = Letters,
            Box = new(SpeechWidth - 2 * Margin, 1),
            Wraps = true,
            Align = TextAlign.Left,
            Marks = false,
            MostLines = 17,
        };
        var nameHeight = isOwn ? 0 : 0.44f;
        var wordsHeight = words.LineCount * LineHeight;
        height = wordsHeight + nameHeight + 0.82f;
        var x = (Width - SpeechWidth) / 2 * (isOwn ? 1 : -1);
        var name = Kit.Written(NameInk, 3.2f, SpeechWidth - 2 * Margin, isOwn ? "" : message.FromName ?? "");
        var age = Kit.Written(Inks.Soft, 2.8f, SpeechWidth - 2 * Margin, message.DateAsAgoText(), TextAlign.Right);
        var speech = new SceneObject("Speech", at: new(x, 0), tag: isOwn ? "" : SpriteButtonListener.SpriteButtonDialogTag)
        {
            Kit.Stretched(isOwn ? Art.Ui.SpeechOwn : Art.Ui.Speech, new(0, -height / 2), new(SpeechWidth + 0.14f, height + 0.14f)),
            new SceneObject("Name", at: new(0, -0.36f)) { name },
            new SceneObject("Words", at: new(0, -0.2f - nameHeight - wordsHeight / 2)) { words },
            new SceneObject("Age", at: new(0, 0.34f - height)) { age },
        };
        if (isOwn) return speech;
        speech.Add(new EventBasedButton(() => tapped(message)));
        speech.Add(new Collider(SpeechWidth, height, offset: new(0, -height / 2)));
        return speech;
    }

    /// <summary>Somebody has come or gone.</summary>
    private static SceneObject Notice(ChatMessage message, out float height)
    {
        height = 0.62f;
        var words = Kit.Written(Inks.Soft, 3.2f, Width, message.Message, TextAlign.Centre);
        return new SceneObject("Notice") { new SceneObject("Words", at: new(0, -height / 2)) { words } };
    }

    /// <summary>Somebody would like some lives: a heart for each that was given, and a button to give one.</summary>
    private static SceneObject Request(LifeRequest request, SocialHelper helper)
    {
        var isOwn = request.FromId == UserIdHelper.Instance.UserId;
        var nick = string.IsNullOrEmpty(request.Nick) ? helper.Session.JoinedTeam?.Members.GetValueOrDefault(request.FromId)?.Nick : request.Nick;
        var card = Card(isOwn, nick ?? "", Localization.Get(Term.WantsLives));
        for (var i = 0; i < LifeRequest.MostHelpers; i++)
            card.Add(ItemPictures.Draw(i < request.Helpers.Count ? Art.Ui.Heart : Art.Ui.HeartEmpty, new(-2.32f + 0.5f * i, -1.12f), 0.46f));
        if (isOwn) return card;
        var button = PushButton.Build(Term.Help, ButtonLook.Mint, new(1.75f, -0.78f), 2.9f, () => { }, 6);
        button.LocalScale = new Vector3(0.6f);
        var push = button.Get<PushButton>()!;
        push.OnClick = () =>
        {
            helper.Lives.Help(request, button.Position);
            push.DisableButton();
        };
        push.Refuse = static () => Neighbours.Map.ShowError(Term.Error_AlreadyHelped);
        if (!helper.Lives.CanHelp(request)) push.DisableButton();
        card.Add(button);
        return card;
    }

    /// <summary>Somebody would like to come to the team.</summary>
    private static SceneObject Stranger(JoinRequest stranger, SocialHelper helper)
    {
        var card = Card(false, stranger.Nick ?? "", Localization.Get(Term.WantsToJoin));
        foreach (var (picture, x, accept) in (ReadOnlySpan<(Picture, float, bool)>)[(Art.Ui.BadgeCheck, 1.45f, true), (Art.Ui.BadgeCross, 2.3f, false)])
        {
            var button = Kit.RoundButton(picture, () => helper.Chat.Answer(stranger, accept), new(x, -0.75f));
            button.LocalScale *= 1.3f;
            card.Add(button);
        }
        return card;
    }

    private static SceneObject Card(bool isOwn, string name, string message) => new("Card")
    {
        Kit.Stretched(isOwn ? Art.Ui.RowOwn : Art.Ui.Row, new(0, -CardHeight / 2 - 0.03f), new(Width + 0.12f, CardHeight + 0.1f)),
        new SceneObject("Name", at: new(-0.85f, -0.34f)) { Kit.Written(NameInk, 3.6f, 3.5f, name) },
        new SceneObject("Message", at: new(-0.85f, -0.7f)) { Kit.Written(Inks.Soft, 2.7f, 3.5f, message) },
    };

    /// <summary>Bad words of others are covered with stars.</summary>
    private static string Clean(string words) =>
        BadWordFilter.GetFilter().ReplaceWordsWithCharacters(words, UserSettings.Instance.GetLanguage()).TrimEnd();
}
