using System.Text.Json;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>The player's team.</summary>
public sealed class Team : ITeam
{
    public const int MostMembers = 50;

    public Team(JsonElement json)
    {
        Id = json.Number("id");
        Name = json.Text("name");
        Badge = json.Text("badge");
        Description = json.Text("desc");
        Count = json.Number("count");
        Manager = json.Number("manager");
        Level = json.Claim("level");
        Closed = json.Claim("closed") == 1;
        HelpWeek = json.Number("helpWeek");
        HelpsCount = json.Number("helpCount");
        Members = json.Get("loadedUsers").ByPlayer(static user => new SocialUser(user));
        Helps = json.Get("loadedHelps").ByPlayer(static help => new LifeRequest(help));
        // only the latest week counts
        if (Members.Count > 0) BeginWeek(Members.Values.Max(static member => member.HelpWeek));
    }

    public long Id { get; }
    public string? Name { get; }
    public string? Badge { get; }
    public string? Description { get; set; }

    /// <summary>Number of members.</summary>
    public long Count { get; set; }

    /// <summary>Who leads it.</summary>
    public long Manager { get; set; }

    /// <summary>The level that a player must have come to.</summary>
    public long Level { get; set; }

    /// <summary>Whoever wants to join has to ask.</summary>
    public bool Closed { get; set; }

    /// <summary>Lives given by its members, in that week.</summary>
    public long HelpsCount { get; set; }

    public long HelpWeek { get; }

    public Dictionary<long, SocialUser> Members { get; }

    /// <summary>Who has asked for lives.</summary>
    public Dictionary<long, LifeRequest> Helps { get; }

    /// <summary>From this week on earlier help no longer counts.</summary>
    public void BeginWeek(long week)
    {
        foreach (var member in Members.Values)
            if (member.HelpWeek < week)
                (member.HelpWeek, member.HelpCount) = (week, 0);
    }
}
