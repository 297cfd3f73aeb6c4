namespace Lumo.Game.Backend.Protocol;

/// <summary>What the server offers and which games it still serves.</summary>
public sealed class GetInfoResponseMessage
{
    public ClientInfo? ClientInfo { get; set; }
    public string? ServerVersion { get; set; }
}

public sealed class ClientInfo
{
    public int MaxLevel { get; set; }
    public int ForceMinAndroidVersion { get; set; }
}
