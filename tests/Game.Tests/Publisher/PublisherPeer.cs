using System.Text;
using System.Text.Json;
using System.Web;
using Lumo.Game.Tests.Core.Net;

namespace Lumo.Game.Tests.Publisher;

/// <summary>A publisher's service: players are ranked by what their games send, and "Grim" is no name.</summary>
internal sealed class PublisherPeer : IDisposable
{
    private readonly Dictionary<string, (string Secret, string Name, double Score)> _players = [];
    private readonly LocalServer _server;

    public PublisherPeer() => _server = new LocalServer((call, to) =>
    {
        string answer;
        lock (_players) answer = Reply ?? Answer(call.Line.Split(' ')[1].TrimStart('/'), call.Text);
        LocalServer.Reply(to, "200 OK", Encoding.UTF8.GetBytes(answer));
    });

    public string Address => _server.Address;

    /// <summary>In place of any sensible answer.</summary>
    public string? Reply { get; set; }

    public string[] Asked => [.. _server.Calls.Select(static call => call.Line.Split(' ')[1])];

    public void AddPlayer(string id, string name, double score) => _players[id] = ("", name, score);

    public void Dispose() => _server.Dispose();

    private string Answer(string what, string sent)
    {
        var form = HttpUtility.ParseQueryString(sent);
        var (id, secret) = (form["uid"]!, form["guid"]!);
        if (form["unlock"] != "1" || form["app_id"] != "12" || form["channel_id"] != "desk" || secret.Length < 16 || secret == id) return "";
        // whoever was here first under this number is the player
        var player = _players.GetValueOrDefault(id, (secret, "", 0));
        if (player.Item1 != secret) return "";
        switch (what)
        {
            case "user/updateUser":
                if (form["nickname"] == "Grim") return """{ "status": 0 }""";
                _players[id] = player with { Item2 = form["nickname"]! };
                return """{ "status": "1" }""";
            case "ranks_setRanks" when form["rank_type"] == "level":
                _players[id] = player with { Item3 = double.Parse(form["score"]!) };
                return JsonSerializer.Serialize(new { data = new { score = form["score"] } });
            case "ranks_getRanks" when form["rank_type"] == "level":
                var rows = _players.OrderByDescending(static one => one.Value.Score)
                    .Select(static (one, index) => new { uid = one.Key, nickname = one.Value.Name, rank = index + 1, score = one.Value.Score }).ToList();
                return JsonSerializer.Serialize(new { myRank = rows.Find(row => row.uid == id), data = rows.Take(int.Parse(form["limit"]!)) });
            default:
                return "";
        }
    }
}
