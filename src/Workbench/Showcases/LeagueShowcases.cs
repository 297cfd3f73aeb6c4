/*
 * Shows the map and the dialogs of the league from a status message made up on the spot. Begin
 * puts the player at the last level and hands the message to ChampionsLeagueHelper as if the
 * backend had answered. It runs first in every showcase, so that the map or dialog built
 * afterwards finds the league in the wanted state.
 */
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Events;
using Lumo.Game.Gameplay;
using Lumo.Game.Map;
using Lumo.Game.Protocol;

namespace Lumo.Workbench;

/// <summary>The champions league with a made-up group. No backend is needed.</summary>
internal static class LeagueShowcases
{
    /// <summary>
    /// The other members have ids from 1001 to 1040, so the player's id can't meet one of theirs.
    /// </summary>
    private const int Player = 42, Rank = 12, Members = 40;

    private const string Rewards = """
        {"rewards":[{"id":1,"amount":10000,"rank":1},{"id":1,"amount":6000,"rank":2},{"id":1,"amount":3000,"rank":3},
        {"id":7,"amount":5,"rank":4},{"id":6,"amount":5,"rank":5},{"id":5,"amount":5,"rank":6},{"id":2,"amount":3,"rank":7},{"id":4,"amount":3,"rank":8},{"id":9,"amount":3,"rank":9}]}
        """;

    /// <summary>The map of a player who is in the league for five more days.</summary>
    [Showcase("League")]
    private static void Map()
    {
        Begin(ClStatusType.CONNECTED, seconds: 446_000);
        MapScene.Build();
    }

    /// <summary>Its time runs out before the player's eyes.</summary>
    [Showcase("LeagueEnds")]
    private static void End()
    {
        Begin(ClStatusType.CONNECTED, seconds: 12);
        MapScene.Build();
    }

    /// <summary>The map invites a player who has just won the last level.</summary>
    [Showcase("CLEnterenceDialog")]
    private static void Entrance()
    {
        Begin(ClStatusType.OPEN, seconds: 446_000);
        MapScene.Build();
    }

    /// <summary>To a player whose name the backend doesn't know.</summary>
    [Showcase("CLEnterenceDialogNickname")]
    private static void Nickname() => Open(ClStatusType.OPEN, static () =>
    {
        CLEnterenceDialog.Show();
        // The cast needs the entrance dialog to be still the active one after these 1.5 seconds.
        new Sequence().CallAt(1.5f, static () => ((CLEnterenceDialog)DialogManager.Instance.GetActiveDialog()!).ShowNicknameDialog());
    });

    [Showcase("CLPrelevelDialog")]
    private static void Prelevel() => Open(ClStatusType.CONNECTED, PrelevelDialog.ShowStage);

    [Showcase("CLWinDialog")]
    private static void Win()
    {
        Begin(ClStatusType.CONNECTED, seconds: 446_000);
        LevelDialogShowcases.Win();
        // This has to follow LevelDialogShowcases.Win, which puts a new request in place and would
        // drop the stage.
        LevelBuilder.Request = LevelBuilder.Request with { Stage = ChampionsLeagueHelper.Instance.LevelNo };
    }

    [Showcase("CLLeaderboardDialog")]
    private static void Leaderboard() => Open(ClStatusType.CONNECTED, static () =>
    {
        var dialog = CLLeaderboardDialog.Show().Get<CLLeaderboardDialog>()!;
        // The answer is handed over by hand a second later, so the dialog can also be seen while
        // it has none.
        new Sequence().CallAt(1, () => dialog.OnCommandResponse(new ClGetLeaderboardResponseMessage { Leaderboard = Group(Rank) }));
    });

    /// <summary>
    /// Rank 2 has a reward of 6000 in the list above, while the usual rank 12 has none.
    /// </summary>
    [Showcase("CLRewardsDialog")]
    private static void Result() => Open(ClStatusType.FINISHED, CLRewardsDialog.Show, rank: 2);

    private static void Open(ClStatusType status, Action show, int rank = Rank)
    {
        Begin(status, seconds: 446_000, rank);
        DialogShowcases.Open(show);
    }

    private static void Begin(ClStatusType status, int seconds, int rank = Rank)
    {
        MapShowcases.Prepare(Episodes.LastLevel);
        ChestHelper.Instance.UpdateLevelLumoChestId();
        // The id must be the one that Group gives to the member at the player's rank, or the
        // player would not be in the group.
        UserIdHelper.Instance.UserId = Player;
        ServerInfoDataHelper.Instance.UpdateServerInfo(new GetInfoResponseMessage { ClientInfo = new ClientInfo { MaxLevel = Episodes.LastLevel } });
        // A league that is only open has no leaderboard yet, so none is sent.
        ChampionsLeagueHelper.Instance.UpdateStatusFromBackend(new ClStatusResponseMessage
        {
            Status = status,
            ClId = 7,
            Duration = seconds,
            Levels = "12,15\n8,15",
            Rewards = Rewards,
            Leaderboard = status == ClStatusType.OPEN ? null : Group(rank),
        });
    }

    /// <summary>
    /// Scores use whole division and never rise with the place: place 1 has 5 * 39 / 8 + 1 = 25,
    /// places 2 and 3 both have 24, and place 40 has 1. Names repeat when there are fewer than
    /// members.
    /// </summary>
    private static ClLeaderboard Group(int rank)
    {
        var group = new ClLeaderboard { GroupId = 3 };
        group.Members.AddRange(Enumerable.Range(1, Members).Select(i => new ClMember
        {
            Id = (i == rank ? Player : 1000 + i).ToString(),
            Nickname = MadeUpEvents.Names[i % MadeUpEvents.Names.Length],
            Score = 5 * (Members - i) / 8 + 1,
            EnterDate = i,
        }));
        return group;
    }
}
