namespace Lumo.Game.Backend.Protocol;

/// <summary>A team.</summary>
public sealed class TeamInfo
{
    public string? Name { get; set; }
}
