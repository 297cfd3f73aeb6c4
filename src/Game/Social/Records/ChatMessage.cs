using System.Text.Json;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>What a member has said, or what has happened in the team.</summary>
public sealed class ChatMessage
{
    private const int MostCharacters = 512;

    private readonly string? _said, _kicker;

    public ChatMessage(JsonElement json)
    {
        var content = json.Get("msg");
        Id = json.Text("id");
        Dependant = json.Text("dependant");
        FromId = json.Number("fid");
        FromName = json.Text("from");
        if (json.Number("date") is > 0 and var date) ReceivedDate = DoubleDate.FromUnixTimeInSeconds(date);
        Type = json.ValueKind == JsonValueKind.Object ? (ChatMessageType)json.Number("type") : ChatMessageType.Unknown;
        switch (Type)
        {
            case ChatMessageType.UserMessage:
                _said = TextField.Cut(json.Text("msg") ?? "", MostCharacters);
                break;
            case ChatMessageType.HelpAsked:
                LifeRequest = new LifeRequest(content);
                break;
            case ChatMessageType.HelpedToUser:
                LifeRequest = new LifeRequest(content.Get("lifeRequest"));
                FromName = content.Text("helperNick");
                HelperId = content.Number("helper");
                break;
            case ChatMessageType.NewManagerAssignedToTeam:
                HelperId = content.ToNumber();
                break;
            case ChatMessageType.UserIsKicked:
                EffectedSocialUser = new SocialUser(content.Get("user"));
                _kicker = content.Text("kickerName");
                break;
            case ChatMessageType.JoinRoom or ChatMessageType.AcceptedToTeam or ChatMessageType.LeftRoom or ChatMessageType.Connected
                or ChatMessageType.Disconnected:
                EffectedSocialUser = new SocialUser(content);
                break;
            default:
                Type = ChatMessageType.Unknown;
                break;
        }
    }

    public ChatMessageType Type { get; }
    public string? Id { get; }

    /// <summary>Id of the message that this one answers.</summary>
    public string? Dependant { get; }

    public long FromId { get; }
    public string? FromName { get; }

    /// <summary>Whoever has given a life or leads the team from now on.</summary>
    public long HelperId { get; }

    /// <summary>Who has come or gone.</summary>
    public SocialUser? EffectedSocialUser { get; }

    public LifeRequest? LifeRequest { get; internal set; }

    /// <summary>By the clock of the device; <see cref="DateTime.MinValue"/> when it isn't known.</summary>
    public DateTime ReceivedDate { get; }

    /// <summary>The words of the member, or what has happened in words.</summary>
    public string Message => Type switch
    {
        ChatMessageType.JoinRoom or ChatMessageType.AcceptedToTeam => Localization.Get(Term.Social_Join, EffectedSocialUser!.Nick),
        ChatMessageType.LeftRoom => Localization.Get(Term.Social_Left, EffectedSocialUser!.Nick),
        ChatMessageType.UserIsKicked => Localization.Get(Term.Social_Kicked, EffectedSocialUser!.Nick, _kicker),
        _ => _said ?? "",
    };

    /// <summary>How long ago that was, in words; empty for what has only just come.</summary>
    public string DateAsAgoText()
    {
        var seconds = ReceivedDate == default ? 0 : (int)(Time.UtcNow - ReceivedDate).TotalSeconds;
        return seconds <= 0 ? "" : Localization.Get(Term.AgoText, StringFormatUtils.FormatTimeLeftString(seconds, false));
    }
}
