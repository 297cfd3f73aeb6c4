using System.Text.Json;
using Lumo.Game.Social;

namespace Lumo.Game.Tests.Social;

public class TeamRecordTests : WorldTest
{
    [Theory]
    [InlineData("""{"id":5000000000,"teamId":"17","nick":3}""", 5_000_000_000, 17)]
    [InlineData("""{"id":7.0,"teamId":null}""", 7, 0)]
    [InlineData("[]", 0, 0)]
    public void Numbers_come_in_many_ways(string json, long id, long teamId)
    {
        var user = new SocialUser(JsonElement.Parse(json));
        Assert.Equal((id, teamId, null), (user.Id, user.TeamId, user.Nick));
    }

    [Theory]
    [InlineData("98765_3", 9876)]
    [InlineData("5_1", 0)]
    [InlineData("98765", 0)]
    [InlineData("_1", 0)]
    [InlineData(null, 0)]
    public void The_order_of_requests_is_in_their_ids(string? id, long order) =>
        Assert.Equal(order, new LifeRequest(JsonSerializer.SerializeToElement(new { msgId = id })).MsgOrder());

    [Theory]
    [InlineData(90_061, "1d 1h ago")]
    [InlineData(45, "45s ago")]
    [InlineData(-30, "")]
    public void Messages_have_an_age(int seconds, string expected)
    {
        var date = new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds() - seconds;
        Assert.Equal(expected, new ChatMessage(JsonSerializer.SerializeToElement(new { date, msg = "Hi" })).DateAsAgoText());
        Assert.Equal("", new ChatMessage(JsonSerializer.SerializeToElement(new { msg = "Hi" })).DateAsAgoText());
    }

    [Fact]
    public void Only_the_latest_week_counts_and_only_open_requests_are_shown()
    {
        var data = new JoinData(JsonElement.Parse("""
            {
              "team": {
                "loadedUsers": { "1": { "id": 1, "helpWeek": 10, "helpCount": 5 }, "2": { "id": 2, "helpWeek": 12, "helpCount": 6 }, "02": { "id": 2, "helpWeek": 12, "helpCount": 7 } },
                "loadedHelps": { "2": { "id": 2, "rep1": 5, "rep2": 0, "rep3": 9 } }
              },
              "history": [
                { "type": 4, "msg": { "id": 1 } }, { "type": 4, "msg": { "id": 2 } }, { "type": 10, "msg": 1 },
                { "type": 4, "msg": { "id": 2, "rep1": 1, "rep2": 2, "rep3": 3, "rep4": 4, "rep5": 5 } }
              ]
            }
            """));
        Assert.Equal([0, 7], data.CurrentTeam.Members.Values.Select(static member => member.HelpCount));
        Assert.Equal([ChatMessageType.HelpAsked, ChatMessageType.Unknown], data.Messages.Select(static message => message.Type));
        Assert.Equal([5, 9], data.Messages[0].LifeRequest!.Helpers);
    }

    [Fact]
    public void Whatever_one_member_sends_the_others_can_still_see_their_team()
    {
        var data = new JoinData(JsonElement.Parse("""
            {
              "team": { "level": {}, "loadedUsers": { "1": { "nick": "Fox \ud83e", "maxLevelReached": "high" }, "2": { "maxLevelReached": 9e99 }, "3": { "maxLevelReached": 5 } } },
              "history": [{ "msg": "\\ud83e\udd8a \"Hi\"" }]
            }
            """));
        Assert.Equal([0, int.MaxValue, 5], data.CurrentTeam.Members.Values.Select(static member => member.MaxLevelReached));
        Assert.Equal(("Fox \uFFFD", "\\ud83e\uFFFD \"Hi\""), (data.CurrentTeam.Members[1].Nick, data.Messages[0].Message));
    }

    [Fact]
    public void Every_badge_is_found_by_its_name()
    {
        Assert.InRange(Badges.Names.Count, 20, 30);
        Assert.All(Badges.Names, static name => Assert.NotEqual(Art.Badges.Unknown, Badges.GetBadge(name)));
        Assert.Contains(Badges.GetRandomBadge(), Badges.Names);
        Assert.Equal((Art.Badges.Unknown, Art.Badges.None), (Badges.GetBadge("Dragon"), Badges.GetBadge(null)));
    }
}
