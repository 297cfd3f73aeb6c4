using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Lumo.Game.Tests.Core.Net;

/// <summary>
/// A web server on this machine that can be as faulty as a real one: the answer function gets the bare connection and
/// may send too little, or nothing.
/// </summary>
public sealed class LocalServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly List<Call> _calls = [];
    private readonly Action<Call, NetworkStream> _answer;

    public LocalServer(Action<Call, NetworkStream> answer)
    {
        _answer = answer;
        _listener.Start();
        new Thread(Listen) { IsBackground = true }.Start();
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}/";

    /// <summary>All that was asked so far.</summary>
    public Call[] Calls
    {
        get
        {
            lock (_calls) return [.. _calls];
        }
    }

    /// <summary>Sends the head of an answer, and its body unless it is left out.</summary>
    public static void Reply(NetworkStream to, string status, ReadOnlySpan<byte> body = default, int? length = null, string headers = "")
    {
        to.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {length ?? body.Length}\r\nConnection: close\r\n{headers}\r\n"));
        to.Write(body);
    }

    public void Dispose() => _listener.Dispose();

    private void Listen()
    {
        try
        {
            while (true)
            {
                var client = _listener.AcceptTcpClient();
                new Thread(() => Serve(client)) { IsBackground = true }.Start();
            }
        }
        catch (Exception e) when (e is SocketException or InvalidOperationException)
        {
            // disposed of
        }
    }

    private void Serve(TcpClient client)
    {
        using (client)
            try
            {
                var stream = client.GetStream();
                if (Call.Read(stream) is not { } call) return;
                lock (_calls) _calls.Add(call);
                _answer(call, stream);
            }
            catch (IOException)
            {
                // the caller has left
            }
    }

    /// <param name="Line">For example "GET /file HTTP/1.1".</param>
    /// <param name="Headers">By name, whatever its case.</param>
    /// <param name="Body">What was sent along.</param>
    public sealed record Call(string Line, IReadOnlyDictionary<string, string> Headers, byte[] Body)
    {
        public bool IsHead => Line.StartsWith("HEAD");

        public string Text => Encoding.UTF8.GetString(Body);

        public static Call? Read(Stream from)
        {
            var lines = new List<string>();
            while (ReadLine(from) is { Length: > 0 } line) lines.Add(line);
            if (lines.Count == 0) return null;
            var headers = lines.Skip(1).Select(static line => line.Split(": ", 2)).ToDictionary(
                static pair => pair[0], static pair => pair[1], StringComparer.OrdinalIgnoreCase);
            var body = new byte[headers.TryGetValue("Content-Length", out var length) ? int.Parse(length) : 0];
            from.ReadExactly(body);
            return new Call(lines[0], headers, body);
        }

        private static string ReadLine(Stream from)
        {
            var line = new StringBuilder();
            for (int next; (next = from.ReadByte()) is not ('\n' or -1);)
                if (next != '\r') line.Append((char)next);
            return line.ToString();
        }
    }
}
