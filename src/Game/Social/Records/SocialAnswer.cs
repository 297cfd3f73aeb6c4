using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>An answer of the service: what was asked for, or why there is none. One that makes no sense has neither.</summary>
internal readonly record struct SocialAnswer(SocialError? Error, JsonElement Payload)
{
    public bool Succeeded => Error == null && Payload.ValueKind is not (JsonValueKind.Undefined or JsonValueKind.Null);

    public static SocialAnswer Read(JsonElement[] arguments)
    {
        try
        {
            return new SocialAnswer(
                arguments is [{ ValueKind: JsonValueKind.Object } error, ..] ? new SocialError(error) : null,
                arguments is [_, var payload, ..] ? payload : default);
        }
        catch (FormatException)
        {
            return default;
        }
    }
}
