using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>What a player finds who comes to a team.</summary>
public sealed class JoinData
{
    public JoinData(JsonElement json)
    {
        if (json.Get("team") is not { ValueKind: JsonValueKind.Object } team) throw new FormatException("There is no team.");
        CurrentTeam = new Team(team);
        ServerTime = json.Number("serverTime");
        foreach (var item in json.Get("history").Items())
        {
            var message = new ChatMessage(item);
            if (message.Type == ChatMessageType.HelpAsked)
            {
                // the team knows how far a request has come, its message is as old as the request
                var current = CurrentTeam.Helps.GetValueOrDefault(message.LifeRequest!.FromId);
                if (message.LifeRequest.IsCompleted || current is not { IsCompleted: false }) continue;
                message.LifeRequest = current;
            }
            Messages.Add(message);
        }
    }

    public Team CurrentTeam { get; }

    /// <summary>What was said before, the latest first.</summary>
    public List<ChatMessage> Messages { get; } = [];

    /// <summary>The service's clock, in unix milliseconds.</summary>
    public long ServerTime { get; }
}
