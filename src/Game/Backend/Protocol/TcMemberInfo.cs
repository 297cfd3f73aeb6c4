namespace Lumo.Game.Backend.Protocol;

/// <summary>A member's share of the chest.</summary>
public sealed class TcMemberInfo
{
    public long Id { get; set; }
    public int Progress { get; set; }
    public int Claimed { get; set; }
}
