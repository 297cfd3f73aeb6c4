using System.Text.Json;
using Lumo.Game.Tests.Core.Net;

namespace Lumo.Game.Tests.Social;

/// <summary>
/// A service for teams on this machine, with everything that its players may do. One of them plays the game; for the others
/// the test acts with <see cref="Act"/>. The next answer to anything can be replaced:
/// <code>
/// service.Next("join-team", TeamService.Error(3003));
/// </code>
/// </summary>
public sealed class TeamService : IDisposable
{
    public const long Me = 7_000_000_001;

    /// <summary>Seconds without a sign of life after which players may think that it is gone.</summary>
    public const int Patience = 100_000;

    private const long Hour = 3_600_000;

    private readonly SocketPeer _peer;
    private readonly Lock _gate = new();
    private readonly List<string> _heard = [];
    private readonly Queue<(string Request, object?[]? Answer)> _next = [];
    private readonly Dictionary<long, Player> _players = [];
    private readonly Dictionary<long, Group> _teams = [];
    private SocketPeer.Line? _line;
    private int _count = 10;

    public TeamService() => _peer = new SocketPeer((_, to) => LocalServer.Reply(to, "200 OK", System.Text.Encoding.UTF8.GetBytes(Status)))
    {
        Patience = Patience,
        Connected = static line => line.Emit("do-Authenticate"),
        Received = (line, name, arguments) =>
        {
            lock (_gate)
            {
                _line = line;
                Hear(name, arguments);
            }
        },
    };

    public string Address => _peer.Address;
    public string StatusAddress => _peer.Address.Replace("socket.io", "status");

    /// <summary>What it says about itself.</summary>
    public string Status { get; set; } = "{}";

    public SocketPeer Peer => _peer;

    /// <summary>False sends players away who log in.</summary>
    public bool Accepts { get; set; } = true;

    public long Now { get; set; } = 1_768_478_400_000;

    /// <summary>All that the game has asked, each with its arguments.</summary>
    public string[] Heard
    {
        get
        {
            lock (_gate) return [.. _heard];
        }
    }

    public static object?[] Error(int number, object? more = null)
    {
        var error = JsonSerializer.SerializeToElement(more ?? new { }).EnumerateObject().ToDictionary(static part => part.Name, static part => (object)part.Value);
        error["errNo"] = number;
        return [error];
    }

    /// <summary>Somebody who has a name at the service.</summary>
    public void AddPlayer(long id, string nick, int level = 30, int helpWeek = 0, int helpCount = 0) =>
        _players[id] = new Player(id, nick) { Level = level, HelpWeek = helpWeek, HelpCount = helpCount };

    public void AddTeam(long id, string name, params long[] members)
    {
        _teams[id] = new Group(id, name) { Members = [.. members], Leader = members.FirstOrDefault() };
        foreach (var member in members) _players[member].Team = id;
    }

    public Group Team(long id) => _teams[id];

    public long TeamOf(long player)
    {
        lock (_gate) return _players[player].Team;
    }

    /// <param name="request">Without "request-".</param>
    /// <param name="answer">Arguments of the answer; null for none at all.</param>
    public void Next(string request, params object?[]? answer)
    {
        lock (_gate) _next.Enqueue((request, answer));
    }

    /// <summary>Another player does something.</summary>
    public void Act(long player, string request, params object?[] arguments)
    {
        lock (_gate) Do(_players[player], request, [.. arguments.Select(static argument => JsonSerializer.SerializeToElement(argument))]);
    }

    /// <summary>Says something to the game that is not of its own making.</summary>
    public void Tell(string name, params object?[] arguments)
    {
        lock (_gate) _line!.Emit(name, arguments);
    }

    public void Dispose() => _peer.Dispose();

    private void Hear(string name, JsonElement[] arguments)
    {
        _heard.Add(string.Join(' ', arguments.Select(static argument => argument.ToString()).Prepend(name)));
        if (name == "reply-Authenticate")
        {
            var known = _players.GetValueOrDefault(long.Parse(arguments[0].GetProperty("userId").GetString()!));
            _line!.Emit("do-Authenticate-Result", !Accepts ? [false] : known == null ? [true] : [true, Show(known)]);
            return;
        }
        var request = name["request-".Length..];
        if (_next.TryPeek(out var next) && next.Request == request)
        {
            _next.Dequeue();
            if (next.Answer != null) Answer(Me, request, next.Answer);
            return;
        }
        if (request == "create-user") AddPlayer(Me, arguments[0].GetProperty("nick").GetString()!, arguments[0].GetProperty("level").GetInt32());
        Do(_players.GetValueOrDefault(Me) ?? new Player(Me, ""), request, arguments);
    }

    private void Do(Player player, string request, JsonElement[] arguments)
    {
        var team = _teams.GetValueOrDefault(player.Team);
        switch (request)
        {
            case "create-user":
                Answer(player.Id, request, null, Show(player));
                break;
            case "update-user-level":
                player.Level = arguments[0].GetInt32();
                Answer(player.Id, request, null, player.Level);
                break;
            case "suggest-team":
                Answer(player.Id, request, null, _teams.Values.Select(Show));
                break;
            case "search-team":
                Answer(player.Id, request, null, _teams.Values.Where(one => one.Name.Contains(arguments[0].GetProperty("name").GetString()!)).Select(Show));
                break;
            case "create-team":
                var wish = arguments[0];
                var made = new Group(++_count, wish.GetProperty("name").GetString()!) { Leader = player.Id, Closed = wish.GetProperty("closed").GetInt32() == 1 };
                _teams[made.Id] = made;
                made.Guests.Add(player.Id);
                Answer(player.Id, request, null, made.Id);
                break;
            case "join-team":
                Join(player, _teams[arguments[0].GetInt64()], arguments[1].GetInt32());
                break;
            case "list-online":
                Answer(player.Id, request, null, new Dictionary<long, object> { [player.Id] = Show(player) });
                break;
            case "leave-team":
                Leave(player, team!);
                Answer(player.Id, request, null, Show(player));
                Say(team!, 1, player, Show(player));
                break;
            case "msg":
                Say(team!, 0, player, arguments[0].GetString()!);
                break;
            case "edit-team-info":
                Answer(player.Id, request, null, team!.Id);
                break;
            case "accept-req":
                var guest = _players[arguments[0].GetInt64()];
                team!.Guests.Add(guest.Id);
                Answer(player.Id, request, null, guest.Id);
                Tell(guest.Id, "do-inform-can-join", team.Id);
                Say(team, 7, player, Show(guest));
                break;
            case "deny-req":
                var unwanted = _players[arguments[0].GetInt64()];
                unwanted.Inbox.Enqueue(new { mtype = 2, rejectedToTeam = team!.Id });
                Answer(player.Id, request, null, unwanted.Id);
                break;
            case "kick-user":
                var member = _players[arguments[0].GetInt64()];
                Answer(player.Id, request, null, Show(member));
                Leave(member, team!);
                Tell(member.Id, "do-be-kicked", Show(member));
                Say(team!, 9, player, new { user = Show(member), kickerName = player.Nick });
                break;
            case "ask-help":
                var asked = team!.Helps[player.Id] = new Help(player, ++_count + "0_1", Now + 4 * Hour);
                Answer(player.Id, request, null, Show(asked));
                Say(team, 4, player, Show(asked), asked.Id);
                break;
            case "show-my-help":
                Answer(player.Id, request, null, team?.Helps.GetValueOrDefault(player.Id) is { } own ? Show(own) : new { });
                break;
            case "help-user":
                var help = team!.Helps[arguments[0].GetInt64()];
                help.Helpers.Add(player.Id);
                help.From.Inbox.Enqueue(new { mtype = 1, from = player.Nick, id = "life" + ++_count, fromId = player.Id });
                Answer(player.Id, request, null, Show(help));
                Say(team, 5, player, new { lifeRequest = Show(help), helperNick = player.Nick, helper = player.Id }, dependant: help.Id);
                break;
            case "read-inbox":
                player.Inbox.TryPeek(out var item);
                Answer(player.Id, request, null, item);
                if (item != null && JsonSerializer.SerializeToElement(item).GetProperty("mtype").GetInt32() != 1) player.Inbox.Dequeue();
                break;
            case "inbox-consumed":
                player.Inbox.Dequeue();
                break;
            default:
                throw new InvalidOperationException($"Nobody knows what \"{request}\" means.");
        }
    }

    private void Join(Player player, Group team, int level)
    {
        if (!team.Members.Contains(player.Id))
        {
            var refusal = team.Members.Count == 50 ? 3003 : level < team.Level ? 3015 : team.Closed && !team.Guests.Remove(player.Id) ? 3004 : 0;
            if (refusal != 0)
            {
                if (refusal == 3004) Tell(team.Leader, "do-inform-new-request", new { id = player.Id, nick = player.Nick });
                Answer(player.Id, "join-team", Error(refusal, new { level = team.Level }));
                return;
            }
            team.Members.Add(player.Id);
            player.Team = team.Id;
            Say(team, 2, player, Show(player));
        }
        if (team.Strangers.Count > 0) Tell(player.Id, "do-list-requests", team.Strangers.Select(id => new { id, nick = _players[id].Nick }));
        Answer(player.Id, "join-team", null, new
        {
            team = new
            {
                id = team.Id,
                name = team.Name,
                badge = "Sun",
                desc = "Hello!",
                count = team.Members.Count,
                manager = team.Leader,
                level = team.Level,
                closed = team.Closed ? 1 : 0,
                helpWeek = 1,
                helpCount = 3,
                loadedUsers = team.Members.ToDictionary(static id => id, id => Show(_players[id])),
                loadedHelps = team.Helps.ToDictionary(static help => help.Key, help => Show(help.Value)),
            },
            history = team.Said.AsEnumerable().Reverse(),
            serverTime = Now,
        });
    }

    private static void Leave(Player player, Group team)
    {
        team.Members.Remove(player.Id);
        player.Team = 0;
    }

    private void Say(Group team, int type, Player from, object message, string? id = null, string? dependant = null)
    {
        var said = new { id = id ?? ++_count + "0_0", fid = from.Id, from = from.Nick, date = Now / 1000, type, msg = message, dependant };
        team.Said.Add(said);
        foreach (var member in team.Members) Tell(member, "do-show-message", said);
    }

    private void Answer(long player, string request, params object?[] answer) => Tell(player, "response-" + request, answer);

    private void Tell(long player, string name, params object?[] arguments)
    {
        if (player == Me) _line?.Emit(name, arguments);
    }

    private static object Show(Player player) => new
    {
        id = player.Id,
        nick = player.Nick,
        teamId = player.Team,
        maxLevelReached = player.Level,
        helpWeek = player.HelpWeek,
        helpCount = player.HelpCount,
    };

    private static object Show(Group team) => new { id = team.Id, name = team.Name, badge = "Sun", count = team.Members.Count, manager = team.Leader };

    private object Show(Help help)
    {
        var shown = new Dictionary<string, object> { ["id"] = help.From.Id, ["from"] = help.From.Nick, ["msgId"] = help.Id, ["nextTime"] = help.Next, ["serverTime"] = Now };
        for (var i = 0; i < help.Helpers.Count; i++) shown["rep" + (i + 1)] = help.Helpers[i];
        return shown;
    }

    /// <summary>A team as the service keeps it.</summary>
    public sealed class Group(long id, string name)
    {
        public long Id => id;
        public string Name => name;
        public List<long> Members { get; init; } = [];

        /// <summary>Players whom the closed team has accepted.</summary>
        public List<long> Guests { get; } = [];

        /// <summary>Players who have asked to come. The leader hears of them first of all.</summary>
        public List<long> Strangers { get; } = [];

        public long Leader { get; set; }
        public int Level { get; set; }
        public bool Closed { get; set; }
        internal List<object> Said { get; } = [];
        internal Dictionary<long, Help> Helps { get; } = [];
    }

    internal sealed record Help(Player From, string Id, long Next)
    {
        public List<long> Helpers { get; } = [];
    }

    internal sealed class Player(long id, string nick)
    {
        public long Id => id;
        public string Nick => nick;
        public long Team { get; set; }
        public int Level { get; set; }
        public int HelpWeek { get; set; }
        public int HelpCount { get; set; }
        public Queue<object> Inbox { get; } = [];
    }
}
