using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Tells the backend of stages that the player has won in the champions league.</summary>
internal sealed class CLSyncLevelCommand() : Command(MessageTypes.CL_SYNC_LEVEL_MSG)
{
    private ClLevelInfo _sent;

    public override bool IsValid() => ChampionsLeagueHelper.Instance is { IsInChampionsLeague: true } league && !league.IsLevelsSynced();

    protected override Message Compose()
    {
        var league = ChampionsLeagueHelper.Instance;
        _sent = league.Stage;
        return new ClSyncLevelMessage { Index = league.LevelNo, LevelId = league.Level, ClId = league.LeagueId, Star = _sent.Stars };
    }

    protected override void Succeeded(byte[]? data) => ChampionsLeagueHelper.Instance.LevelSynced(_sent);
}
