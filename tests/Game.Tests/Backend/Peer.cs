using System.Net.Sockets;
using Lumo.Game.Protocol;
using Lumo.Game.Tests.Core.Net;

namespace Lumo.Game.Tests.Backend;

/// <summary>
/// A backend on this machine. It keeps the account of one player, takes and refuses requests by the rules of the real one,
/// and can be told what goes wrong next. Tests read what the game has said from <see cref="Requests"/> and
/// <see cref="Sent"/>, and teach it the answers they need:
/// <code>
/// Peer.On(MessageTypes.CL_STATUS_MSG, asked => new Fields { { 1, 2 }, { 2, 7 } });
/// </code>
/// </summary>
public sealed class Peer : IDisposable
{
    private const string ProtobufType = "application/x-protobuf";

    // fields of a request and of the answer to it
    private const int User = 1, Messages = 2, SyncId = 3, DeviceId = 4, VersionNo = 5;
    private const int ResultCode = 1, LastDeviceId = 4;

    // fields of a single message in them
    private const int Type = 1, Data = 2, Id = 3, MessageResult = 4;

    // of an inventory
    private const int UnlimitedLife = 14;

    private static readonly MessageTypes[] LongOnes = [MessageTypes.SEND_TICKET_MSG, MessageTypes.VALIDATE_PAYMENT_MSG, MessageTypes.SEND_LOG_FILE_MSG];

    /// <summary>They change what is kept of the player, so they are taken only from a game that knows the latest.</summary>
    private static readonly MessageTypes[] Writing =
    [
        MessageTypes.SYNC_LEVEL_MSG, MessageTypes.SYNC_INVENTORY_MSG, MessageTypes.SYNC_CHEST_MSG, MessageTypes.CL_SYNC_LEVEL_MSG, MessageTypes.DAILY_CLAIM_MSG,
    ];

    private readonly LocalServer _server;
    private readonly Lock _gate = new();
    private readonly ManualResetEventSlim _ending = new();
    private readonly Queue<Action<NetworkStream, Func<Fields>>> _next = [];
    private readonly Dictionary<MessageTypes, Func<Fields, Fields?>> _answers;
    private readonly List<Fields> _requests = [];
    private readonly List<string> _complaints = [];
    private string _device = "";

    public Peer()
    {
        _answers = new()
        {
            [MessageTypes.PING_MSG] = _ => new() { { 1, Milliseconds }, { 2, Account.SyncId }, { 3, Account.LastDevice }, { 4, Switches } },
            [MessageTypes.LOGIN_MSG] = LogIn,
            [MessageTypes.GET_INFO_MSG] = _ => new() { { 1, new Fields { { 2, 1800 }, { 3, LeastVersion } } }, { 2, "1.0" } },
            [MessageTypes.SYNC_INVENTORY_MSG] = asked =>
            {
                TakeInventory(asked.Inner(1));
                return new() { { 1, SecondsOfUnlimitedLife }, { 2, Milliseconds } };
            },
            [MessageTypes.SYNC_LEVEL_MSG] = asked => TakeLevels(asked.Each(1)),
            [MessageTypes.SYNC_CHEST_MSG] = asked =>
            {
                Account.Chest = (int)asked.Inner(1).Number(1);
                return null;
            },
            [MessageTypes.SYNC_FULL_MSG] = SyncAll,
            [MessageTypes.DAILY_CLAIM_MSG] = _ => new() { { 1, 1 } },
            [MessageTypes.AUTO_LOGIN_ID_MSG] = _ => new() { { 1, 1 } },
            [MessageTypes.TEAM_CHANGE_MSG] = _ => new() { { 1, 1 } },
            [MessageTypes.CL_STATUS_MSG] = _ => [],
            [MessageTypes.CL_USER_SCORES_MSG] = _ => [],
            [MessageTypes.GET_TEAM_INFO_MSG] = _ => [],
        };
        _server = new LocalServer(Serve);
    }

    public string Address => _server.Address;

    public Account Account { get; } = new();

    /// <summary>The true time. It stands still unless a test moves it.</summary>
    public DateTime Now { get; set; } = new(2026, 1, 15, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>Bits that each ping brings.</summary>
    public int Switches { get; set; }

    /// <summary>The oldest version of the game that is still served.</summary>
    public int LeastVersion { get; set; }

    /// <summary>The newest list of bad words.</summary>
    public (int Version, string Json) Words { get; set; } = (1, "{}");

    /// <summary>Everything that was asked, one entry for each request.</summary>
    public Fields[] Requests
    {
        get
        {
            lock (_gate) return [.. _requests];
        }
    }

    /// <summary>What each request was about, in order.</summary>
    public MessageTypes[][] Asked => [.. Requests.Select(static request => request.Each(Messages).Select(static message => (MessageTypes)message.Number(Type)).ToArray())];

    private long SecondsOfUnlimitedLife => Math.Max(0, (long)(Account.UnlimitedLifeEnd - Now).TotalSeconds);

    private long Milliseconds => new DateTimeOffset(Now).ToUnixTimeMilliseconds();

    /// <summary>The messages of one kind that have come, without what is around them.</summary>
    public Fields[] Sent(MessageTypes type) =>
    [
        .. Requests.SelectMany(static request => request.Each(Messages)).Where(message => message.Number(Type) == (int)type).Select(static message => message.Inner(Data)),
    ];

    /// <param name="type">What is asked.</param>
    /// <param name="answer">Gets the question and gives the answer, or null for one without content.</param>
    public void On(MessageTypes type, Func<Fields, Fields?> answer) => _answers[type] = answer;

    /// <summary>Forgets what was asked so far.</summary>
    public void Forget()
    {
        lock (_gate) _requests.Clear();
    }

    // ---- what happens to the next request. Several calls stand for several requests.

    /// <summary>It is turned away with this code, and nothing of it is done.</summary>
    public void NextRefused(ResultCodes code) => NextReplied("200 OK", new Fields { { ResultCode, (long)code } }.Write());

    /// <summary>It is done, and the answer to it differs a little.</summary>
    public void NextChanged(Action<Fields> change) => Next((to, answer) =>
    {
        var changed = answer();
        change(changed);
        LocalServer.Reply(to, "200 OK", changed.Write());
    });

    /// <summary>It is done, and the one answer in it differs a little.</summary>
    public void NextMessageChanged(Action<Fields> change) => NextChanged(answer =>
    {
        var message = answer.Inner(Messages);
        change(message);
        answer.Remove(Messages);
        answer.Add(Messages, message);
    });

    /// <summary>It is done, and the connection breaks before anybody hears of it.</summary>
    public void NextLost() => Next(static (_, answer) => answer());

    /// <summary>It never gets an answer.</summary>
    public void NextIgnored() => Next((_, _) => _ending.Wait());

    /// <summary>Something else answers, such as a broken server in between.</summary>
    public void NextReplied(string status, byte[] body) => Next((to, _) => LocalServer.Reply(to, status, body));

    public void Dispose()
    {
        _ending.Set();
        _server.Dispose();
        Assert.Empty(_complaints);
    }

    private void Next(Action<NetworkStream, Func<Fields>> happens)
    {
        lock (_gate) _next.Enqueue(happens);
    }

    private void Serve(LocalServer.Call call, NetworkStream to)
    {
        switch (call.Line)
        {
            case "POST /command HTTP/1.1" or "POST /lcommand HTTP/1.1":
                Obey(call, to);
                break;
            case "POST /badwords HTTP/1.1" when call.Text == $"version={Words.Version}":
                LocalServer.Reply(to, "204 No Content");
                break;
            case "POST /badwords HTTP/1.1":
                LocalServer.Reply(to, "200 OK", new Fields { { 1, Words.Version }, { 2, Words.Json } }.Write());
                break;
            default:
                LocalServer.Reply(to, "404 Not Found");
                break;
        }
    }

    private void Obey(LocalServer.Call call, NetworkStream to)
    {
        Action<NetworkStream, Func<Fields>>? happens;
        Fields request;
        lock (_gate)
        {
            request = Fields.Read(call.Body);
            Check(call, request);
            _requests.Add(request);
            _next.TryDequeue(out happens);
        }
        happens ??= static (to, answer) => LocalServer.Reply(to, "200 OK", answer().Write());
        try
        {
            happens(to, () => Answer(request));
        }
        catch (Exception e) when (e is not IOException)
        {
            lock (_gate) _complaints.Add(e.ToString());
        }
    }

    /// <summary>Whatever the game must never do.</summary>
    private void Check(LocalServer.Call call, Fields request)
    {
        var messages = request.Each(Messages);
        var isLong = Array.Exists(messages, static message => LongOnes.Contains((MessageTypes)message.Number(Type)));
        Expect(call.Line == $"POST /{(isLong ? "lcommand" : "command")} HTTP/1.1", $"This is the wrong place: {call.Line}");
        foreach (var header in (string[])["Accept", "Content-Type"]) Expect(call.Headers.GetValueOrDefault(header) == ProtobufType, $"The header {header} is missing.");
        Expect(request.Number(VersionNo) == 3257, "The version is wrong.");
        Expect(request.Text(DeviceId) is { Length: > 0 }, "The device has no name.");
        Expect(messages.Select(static message => message.Number(Id)).SequenceEqual(Enumerable.Range(0, messages.Length).Select(static id => (long)id)), "Messages are not counted from 0.");

        void Expect(bool holds, string complaint)
        {
            if (!holds) _complaints.Add(complaint);
        }
    }

    private Fields Answer(Fields request)
    {
        lock (_gate)
        {
            if (Refuse(request) is { } refusal) return refusal;
            _device = request.Text(DeviceId)!;
            var messages = request.Each(Messages);
            var response = new Fields();
            foreach (var message in messages)
            {
                var type = (MessageTypes)message.Number(Type);
                var answer = new Fields { { Type, (long)type + 1 }, { Id, message.Number(Id) } };
                if (!_answers.TryGetValue(type, out var make)) answer.Add(MessageResult, (long)ResultCodes.RESULT_FAIL_GENERIC);
                else if (make(message.Inner(Data)) is { } data) answer.Add(Data, data);
                response.Add(Messages, answer);
            }
            if (messages.Any(static message => Writing.Contains((MessageTypes)message.Number(Type)) || message.Number(Type) == (int)MessageTypes.SYNC_FULL_MSG))
            {
                Account.LastDevice = _device;
                response.Add(SyncId, ++Account.SyncId);
            }
            // the game takes this number before it looks at a pong, so it gets back its own: it has to find out by itself
            else response.Add(SyncId, request.Number(SyncId));
            return response;
        }
    }

    private Fields LogIn(Fields asked)
    {
        if (!Account.IsRestored) Account.Begin(_device, Account.UserId + 1);
        var user = new Fields { { 1, Account.UserId }, { 2, Account.Token }, { 5, Account.IsRestored ? 1 : 0 } };
        return new() { { 1, user }, { 2, Milliseconds } };
    }

    /// <summary>Unlimited lives are told only when they are news to the backend.</summary>
    private void TakeInventory(Fields inventory)
    {
        if (inventory.Has(UnlimitedLife)) Account.UnlimitedLifeEnd = Now.AddSeconds(inventory.Number(UnlimitedLife));
        Account.Inventory = inventory;
    }

    private Fields? TakeLevels(Fields[] levels)
    {
        foreach (var level in levels) Account.Levels[(int)level.Number(1)] = ((int)level.Number(2), (int)level.Number(3));
        return null;
    }

    /// <summary>Whoever was here last is right.</summary>
    private Fields SyncAll(Fields asked)
    {
        var isGameRight = asked.Has(2) && _device == Account.LastDevice;
        if (isGameRight)
        {
            TakeLevels(asked.Each(1));
            TakeInventory(asked.Inner(2));
            Account.Chest = (int)asked.Inner(3).Number(1);
        }
        Account.Inventory.Set(UnlimitedLife, SecondsOfUnlimitedLife);
        var answer = new Fields { { 2, Account.Inventory }, { 3, new Fields { { 1, Account.Chest } } }, { 6, Milliseconds }, { 7, isGameRight ? 1 : 0 } };
        foreach (var (level, (score, stars)) in Account.Levels) answer.Add(1, new Fields { { 1, level }, { 2, score }, { 3, stars } });
        if (Account.Present is { } present) answer.Add(5, present);
        Account.Present = null;
        return answer;
    }

    private Fields? Refuse(Fields request)
    {
        var user = request.Inner(User);
        var types = request.Each(Messages).Select(static message => (MessageTypes)message.Number(Type)).ToArray();
        if (!request.Has(User)) return types is [MessageTypes.LOGIN_MSG] ? null : Code(ResultCodes.RESULT_NO_SUCH_USER);
        if (user.Number(1) != Account.UserId) return Code(ResultCodes.RESULT_NO_SUCH_USER);
        if (user.Text(2) != Account.Token) return Code(ResultCodes.RESULT_INVALID_TOKEN);
        if (Account.IsDeleted) return Code(ResultCodes.RESULT_DELETED_USER);
        if (!types.Any(Writing.Contains) || request.Number(SyncId) == Account.SyncId && request.Text(DeviceId) == Account.LastDevice) return null;
        var behind = Code(ResultCodes.RESULT_OUT_OF_SYNC);
        behind.Add(SyncId, Account.SyncId);
        behind.Add(LastDeviceId, Account.LastDevice);
        return behind;

        static Fields Code(ResultCodes code) => new() { { ResultCode, (long)code } };
    }
}
