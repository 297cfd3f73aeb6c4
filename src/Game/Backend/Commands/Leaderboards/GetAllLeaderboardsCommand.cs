using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks for the best players and teams, of the world and of the player's country.</summary>
/// <param name="completed">Told once whether they are stored.</param>
public sealed class GetAllLeaderboardsCommand(Action<bool>? completed = null) : Command<GetAllLeaderboardsResponseMessage>(MessageTypes.GET_ALL_LEADERBOARDS_MSG)
{
    /// <summary>Key of what the player's country is called.</summary>
    public const string KeyCountry = "Country";

    protected override void Succeeded(GetAllLeaderboardsResponseMessage answer) => _ = new Core.Task(Store(answer), lifeTime: Core.LifeTime.App);

    protected override void Failed(bool mayBeDone) => completed?.Invoke(false);

    /// <summary>One list a frame: hundreds of rows at once would be felt.</summary>
    private IEnumerator<Wait> Store(GetAllLeaderboardsResponseMessage answer)
    {
        if (answer.NativeName is { Length: > 0 } country) SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyCountry, country);
        var (teams, players) = (TeamLeaderboardDAO.Instance, PlayersLeaderboardDAO.Instance);
        if (answer.GlobalTeamLeaderboard is { } worldTeams) teams.UpdateFromBackend(worldTeams, LeaderboardType.World);
        yield return Wait.Frame;
        if (answer.LocalTeamLeaderboard is { } localTeams) teams.UpdateFromBackend(localTeams, LeaderboardType.Country);
        yield return Wait.Frame;
        if (answer.GlobalPlayerLeaderboard is { } worldPlayers) players.UpdateFromBackend(worldPlayers, LeaderboardType.World);
        yield return Wait.Frame;
        if (answer.LocalPlayerLeaderboard is { } localPlayers) players.UpdateFromBackend(localPlayers, LeaderboardType.Country);
        completed?.Invoke(true);
    }
}
