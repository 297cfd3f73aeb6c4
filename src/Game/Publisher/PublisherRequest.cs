using System.Security.Cryptography;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;

namespace Lumo.Game.Publisher;

/// <summary>Asks the publisher's service something: a form with who asks in it, and one answer as text.</summary>
internal static class PublisherRequest
{
    private const string KeyGuid = "guid";

    public static bool IsPossible => ServiceAddresses.CanReach(ServiceAddresses.Current.Publisher);

    /// <summary>Shows that the account is the player's. The number of an account is no secret: every ranking shows it.</summary>
    private static string Guid
    {
        get
        {
            if (Secrets.Open(UPlayerUtils.GetString(KeyGuid, "")) is { Length: > 0 } known) return known;
            var made = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
            UPlayerUtils.Save(KeyGuid, Secrets.Seal(made)!);
            return made;
        }
    }

    /// <param name="answered">Told once; with an empty text when nothing could be had.</param>
    public static void Send(string what, Action<string> answered, params ReadOnlySpan<(string Name, object Value)> fields)
    {
        if (!IsPossible)
        {
            answered("");
            return;
        }
        var services = ServiceAddresses.Current;
        (string Name, object Value)[] all =
        [
            ("channel_id", services.PublisherChannel), ("app_id", services.PublisherApp), ("guid", Guid), ("uid", UPlayerUtils.Account),
            ("versionCode", GameVersionManager.Version), ("unlock", 1), .. fields,
        ];
        new HttpRequest(HttpMethod.Post, $"{services.Publisher.TrimEnd('/')}/{what}",
            (_, response) => answered(response is { IsSuccess: true } ? response.Text : ""))
        {
            Content = new FormUrlEncodedContent(all.Select(static field => KeyValuePair.Create(field.Name, Convert.ToString(field.Value)!))),
        }.Send();
    }
}
