using Lumo.Game.Core.Net;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks the backend for the newest version of something that it keeps for all players, such as the list of bad words.</summary>
public static class RemoteConfigChecker
{
    private const int Timeout = 5, NewContent = 200;

    /// <param name="what">Its name in the address.</param>
    /// <param name="version">Number of the version that is here.</param>
    /// <param name="received">Called once: with the newer version, or with null when there is none or it can't be had.</param>
    public static void FetchData(string what, int version, Action<RemoteConfigData?> received)
    {
        if (!BackendCaller.IsThereConnection)
        {
            received(null);
            return;
        }
        new HttpRequest(HttpMethod.Post, BackendCaller.AddressOf(what), (_, response) => received(Read(response)))
        {
            ConnectTimeout = Timeout,
            Timeout = Timeout,
            Headers = { ["Accept"] = BackendCaller.ProtobufType },
            Content = new FormUrlEncodedContent([new("version", version.ToString())]),
        }.Send();
    }

    private static RemoteConfigData? Read(HttpResponse? response) =>
        response is { Status: NewContent, Body: { Length: > 0 } content } ? BackendCaller.Read<RemoteConfigData>(content, LogTags.RemoteConfigChecker) : null;
}
