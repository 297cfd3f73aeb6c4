namespace Lumo.Game.Data;

/// <summary>Where a life in the inbox comes from. The numbers are stored.</summary>
public static class InboxType
{
    public const int Team = 0, Gift = 1;
}
