using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;
using Lumo.Game.Reports;

namespace Lumo.Game.Events;

/// <summary>How the player's group in the champions league stands, and how long there is time to win more stages.</summary>
public sealed class CLLeaderboardDialog : SimpleDialog
{
    private RankingList _list = null!;

    public static SceneObject Show() => DialogManager.Instance.ShowDialog(new Template("CLLeaderboardDialog", static () => new CLLeaderboardDialog().Build()));

    /// <summary>Takes the answer of the backend; without one the list stays empty.</summary>
    public void OnCommandResponse(ClGetLeaderboardResponseMessage? reply)
    {
        if (reply == null) return;
        ChampionsLeagueHelper.Instance.UpdateLeaderboardFromDialog(reply.Leaderboard);
        if (this != null && LeagueRows.Read() is { } rows) _list.Show(rows);
    }

    protected override void OnStart()
    {
        BackendCaller.Instance.Send(new CLGetLeaderboardCommand(OnCommandResponse));
        EventSender.Listener?.Hear(EventReports.CLLeaderboardOpen());
    }

    private SceneObject Build()
    {
        var room = new TallDialog(this, EventBanner.Height);
        _list = RankingList.Build(room, LeagueRows.Columns);
        var banner = EventBanner.Build(room, Art.Ui.League, Term.LeagueMessage, static () => ChampionsLeagueHelper.Instance.Duration, inUnits: true);
        return room.Build((Title)Term.ChampionsLeague with { IsViolet = true }, [_list.Object], [banner]);
    }
}
