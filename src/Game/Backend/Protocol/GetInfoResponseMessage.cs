namespace Lumo.Game.Backend.Protocol;

/// <summary>What the server offers and which games it still serves.</summary>
public sealed class GetInfoResponseMessage
{
    public ClientInfo? ClientInfo { get; set; }
    public string? ServerVersion { get; set; }
}
