using Lumo.Game.Core.Net;
using Lumo.Game.Reports;

namespace Lumo.Game.Backend;

/// <summary>What goes wrong between the game and the backend.</summary>
public static class ServiceReports
{
    private const int MostLetters = 100;

    /// <param name="request">It has brought no answer that can be used.</param>
    public static Report BackendFailure(IReadOnlyList<Command> commands, HttpRequest request)
    {
        var names = commands.Select(static command => command.GetType().Name);
        return request.State switch
        {
            HttpState.TimedOut or HttpState.ConnectionTimedOut =>
                Report.Of("ServerTimeout", how: string.Concat(names.Select(static name => name + " ")), more: Report.Text(commands[^1].Timeout)),
            HttpState.Aborted => Report.Of("ServerAbort", how: string.Concat(names), more: "Aborted"),
            _ => Report.Of("ServerError", how: string.Concat(names), more: Cut(request.Exception?.Message ?? "Status " + Report.Text(request.Response?.Status ?? 0))),
        };
    }

    /// <summary>Tells of a failure as soon as it is known how fast the network is.</summary>
    public static void HearWithPing(this IReportListener listener, Report failure) => NetworkHelper.RequestPing(ping =>
    {
        failure.JsonData!["ping"] = ping.DeepClone();
        listener.Hear(failure);
    });

    /// <summary>The beginning of an explanation says it.</summary>
    internal static string? Cut(string? reason) => reason?.Length > MostLetters ? reason[..MostLetters] : reason;
}
