using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Loading;
using Lumo.Game.Protocol;
using Lumo.Game.Store;

namespace Lumo.Game.Start;

/// <summary>
/// What is sent to the backend at the turns of the game: when the map opens, when the player comes back, after a win. All
/// that belongs to one turn travels in one request.
/// </summary>
public sealed class CommandManager : IBackend
{
    /// <summary>The server was asked about itself together with the last ping, so the batch that follows the ping need not ask again.</summary>
    private bool _isServerInfoCalledWithPing;

    /// <summary>The last win is told, so the map that opens after it need not tell it again.</summary>
    private bool _isLevelWinCommandsCalled;

    public bool IsThereConnection => BackendCaller.IsThereConnection;

    public void SendGameStart()
    {
        var focusIn = HalyardSceneManager.CurrentScene == Scenes.Map;
        if (LifeHackHelper.IsHacked || !focusIn && HalyardSceneManager.SceneToBeLoaded != Scenes.Map) return;
        if (focusIn) _isLevelWinCommandsCalled = false;
        if (!HalyardDateTime.IsSet() || LifeHackHelper.WaitHackCheck)
        {
            // once the two agree, the answer to the ping leads back here
            Ping();
            return;
        }
        List<Command> commands = [];
        if (!_isServerInfoCalledWithPing) commands.Add(new GetInfoCommand());
        if (!_isLevelWinCommandsCalled) AddProgressCommands(commands);
        if (!ChestHelper.Instance.IsLumoChestSynced()) commands.Add(new SyncChestCommand());
        if (!DailyBonusHelper.Instance.IsClaimSynced) commands.Add(new DailyClaimCommand());
        AddClCommands(commands, focusIn);
        AddEventCommands(commands, focusIn);
        if (!focusIn && !AutoLoginIdCommand.IsKnown) commands.Add(new AutoLoginIdCommand());
        if (TeamChangeCommand.TeamChangedActionList().Count > 0) commands.Add(new TeamChangeCommand());
        _isServerInfoCalledWithPing = _isLevelWinCommandsCalled = false;
        BackendCaller.Instance.Send(commands);
    }

    public void SendFocusIn()
    {
        var isFirstStart = VersionUpgrade.Instance.IsNewInstall && HalyardDateTime.RecordedServerTime() == 0;
        // who pays may leave the game for it; what is being bought must not meet an older inventory
        if (!isFirstStart && !InventoryHelper.IsDeltaUnderWay && UPay.IsCanPay) Ping();
    }

    public void SendLevelWin()
    {
        _isLevelWinCommandsCalled = true;
        List<Command> commands = [];
        AddProgressCommands(commands);
        BackendCaller.Instance.Send(commands);
    }

    public void SyncInventory(Action ended) => BackendCaller.Instance.Send(new SyncInventoryCommand(ended));

    public void SyncChest()
    {
        if (!LifeHackHelper.WaitHackCheck) BackendCaller.Instance.Send(new SyncChestCommand());
    }

    public void ClaimDailyBonus() => BackendCaller.Instance.Send(new DailyClaimCommand());

    private void Ping()
    {
        _isServerInfoCalledWithPing = true;
        List<Command> commands = [new GetInfoCommand()];
        // after a trick with the clock that is dealt with already, the player has to see the notice first
        if (!LifeHackHelper.IsHacked || !LifeHackHelper.IsRestored) commands.Add(new PingCommand());
        BackendCaller.Instance.Send(commands);
    }

    /// <summary>What the player has won and what it has brought.</summary>
    private static void AddProgressCommands(List<Command> commands)
    {
        commands.Add(new SyncLevelCommand());
        commands.Add(new SyncInventoryCommand());
        commands.Add(new CLSyncLevelCommand());
    }

    /// <summary>Asks how the champions league stands, if it may matter to the player.</summary>
    private static void AddClCommands(List<Command> commands, bool focusIn)
    {
        var league = ChampionsLeagueHelper.Instance;
        if (focusIn) commands.Add(new CLGetStatusCommand(ChampionsLeagueHelper.TakeStatusOnTime));
        else if (league.ShouldCheckChampionsLeague() || league.Status == ClStatusType.CONNECTED)
            commands.Add(new CLGetStatusCommand(ChampionsLeagueHelper.TakeStatusOnMapLoad));
    }

    // ---- timed events

    /// <param name="focusIn">The map is there already, and plays what is new as soon as it is known.</param>
    private static void AddEventCommands(List<Command> commands, bool focusIn)
    {
        commands.Add(new GetEventsCommand(focusIn));
        AddTcCommands(commands);
        AddTtCommands(commands);
        AddStCommands(commands);
    }

    /// <summary>A chest that the player has opened is told until the backend has heard of it; otherwise the team's is asked about.</summary>
    private static void AddTcCommands(List<Command> commands)
    {
        if (GeneralEventManager.Instance.TeamChest is not { } chest) return;
        var (team, claimed) = (UserIdHelper.Instance.TeamId, TeamChestEventManager.ClaimedTeamId());
        if (claimed != 0) commands.Add(new TcClaimCommand(claimed, chest.EventId));
        if (team != claimed && FastPropertiesHelper.Instance.IsInSocialTeam) commands.Add(new TcGetStatusCommand(team, chest.EventId));
    }

    /// <summary>The team tournament is asked about before the team has joined it, and when its time is up.</summary>
    private static void AddTtCommands(List<Command> commands)
    {
        TeamTournamentEventManager.InsertTempEvents();
        if (!FastPropertiesHelper.Instance.IsInSocialTeam) return;
        var events = GeneralEventManager.Instance;
        if (events.TeamTournament is { Status: TeamTournamentStatus.Finished }) events.ProcessEligibleEvents(EventTypes.TeamTournament);
        var tournament = events.TeamTournament;
        if (tournament is { Status: > TeamTournamentStatus.Open, Duration: > 0 }) return;
        commands.Add(new TtGetStatusCommand(tournament?.EventId ?? 0, tournament?.GroupId ?? 0, UserIdHelper.Instance.TeamId));
    }

    /// <summary>A star tournament whose reward is taken makes room for the next one.</summary>
    private static void AddStCommands(List<Command> commands)
    {
        StarTournamentEventManager.InsertTempEvents();
        var events = GeneralEventManager.Instance;
        var group = events.StarTournament?.GroupId ?? 0;
        if (events.StarTournament is { Status: StarTournamentStatus.Claimed } over)
        {
            group = 0;
            events.ResetAndRemoveEvent(EventTypes.StarTournament, over.EventId);
            StarTournamentEventManager.PrepareDisplay();
            events.ProcessEligibleEvents(EventTypes.StarTournament);
        }
        commands.Add(new StGetStatusCommand(group, withList: group == 0));
    }
}
