using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>What can change about the members of a team. The numbers are stored.</summary>
public enum TeamChange { Join = 1, Leave, Kick }

/// <summary>
/// Tells the backend who has come to a team or left it. Changes are stored before they are sent, and stay stored until the
/// backend has confirmed them: none gets lost, and each goes out with all that came before it.
/// </summary>
public sealed class TeamChangeCommand() : Command<TeamChangeResponseMessage>(MessageTypes.TEAM_CHANGE_MSG)
{
    private const string TeamChangeList = "TeamChangeList";
    private const char Delimiter = ':', ActionDelimiter = '-';

    private string? _sent;

    /// <summary>Adds a change to those that wait. Nothing is added for a player without an account.</summary>
    public TeamChangeCommand(TeamChange action, long userId, long teamId) : this()
    {
        if (userId == 0) return;
        var change = string.Join(ActionDelimiter, (int)action, userId, teamId);
        Waiting = Waiting is { } earlier ? earlier + Delimiter + change : change;
    }

    private static string? Waiting
    {
        get => SimpleDbPropertyDao.Instance.FindValueByKey(TeamChangeList);
        set
        {
            if (value == null) SimpleDbPropertyDao.Instance.RemoveKey(TeamChangeList);
            else SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(TeamChangeList, value);
        }
    }

    /// <summary>The changes that wait, the oldest first. What can't be read is left out.</summary>
    public static List<TeamChangeAction> TeamChangedActionList()
    {
        List<TeamChangeAction> changes = [];
        foreach (var item in Waiting?.Split(Delimiter) ?? [])
            if (item.Split(ActionDelimiter) is [var action, var user, var team, ..]
                && int.TryParse(action, out var kind)
                && long.TryParse(user, out var userId)
                && long.TryParse(team, out var teamId))
                changes.Add(new TeamChangeAction { Action = kind, UserId = userId, TeamId = teamId });
        return changes;
    }

    protected override Message Compose()
    {
        _sent = Waiting;
        var message = new TeamChangeMessage();
        message.ActionList.AddRange(TeamChangedActionList());
        return message;
    }

    protected override void Succeeded(TeamChangeResponseMessage answer)
    {
        if (answer.Success != 1 || _sent == null) return;
        if (Waiting == _sent) Waiting = null;
        else if (Waiting is { } all && all.StartsWith(_sent + Delimiter, StringComparison.Ordinal)) Waiting = all[(_sent.Length + 1)..];
    }
}
