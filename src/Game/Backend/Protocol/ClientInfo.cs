namespace Lumo.Game.Backend.Protocol;

/// <summary>What the server says to games of this kind.</summary>
public sealed class ClientInfo
{
    public int MaxLevel { get; set; }
    public int ForceMinAndroidVersion { get; set; }
}
