using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Events;

public sealed class LeagueRewardsTests : WorldTest
{
    /// <summary>The program has just started, and knows only that the league is over.</summary>
    [Fact]
    public void The_ranking_is_shown_as_soon_as_the_backend_has_told_it()
    {
        new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        DialogLibrary.Build().Enter();
        CLRewardsDialog.Show();
        Seconds(1);
        var group = new ClLeaderboard { GroupId = 3 };
        group.Members.AddRange(Enumerable.Range(0, 30).Select(static i => new ClMember { Id = (20 - i).ToString(), Nickname = "Mila " + i, Score = 90 - i }));
        ChampionsLeagueHelper.Instance.UpdateStatusFromBackend(new ClStatusResponseMessage { Status = ClStatusType.FINISHED, ClId = 7, Leaderboard = group });
        Seconds(1);
        Assert.Contains("Mila 18", DialogManager.Instance.GetActiveDialog()!.Object.CollectBelow<Text>().Select(static text => text.Words));
    }
}
