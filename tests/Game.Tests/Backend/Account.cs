namespace Lumo.Game.Tests.Backend;

/// <summary>What a <see cref="Peer"/> keeps of its player.</summary>
public sealed class Account
{
    /// <summary>0 until somebody logs in.</summary>
    public long UserId { get; set; }

    public string Token { get; set; } = "";

    /// <summary>Grows with each change.</summary>
    public int SyncId { get; set; }

    public string LastDevice { get; set; } = "";
    public bool IsDeleted { get; set; }

    /// <summary>The next login gets this account with all that is in it, not a new one.</summary>
    public bool IsRestored { get; set; }

    /// <summary>Score and stars by the level's number.</summary>
    public Dictionary<int, (int Score, int Stars)> Levels { get; } = [];

    public Fields Inventory { get; set; } = [];

    public DateTime UnlimitedLifeEnd { get; set; }

    /// <summary>The level at which the last chest was opened.</summary>
    public int Chest { get; set; }

    /// <summary>What the player gets with the next full sync, as an inventory.</summary>
    public Fields? Present { get; set; }

    internal void Begin(string device, long userId)
    {
        UserId = userId;
        Token = $"token {UserId}";
        LastDevice = device;
        IsDeleted = false;
        (SyncId, Chest, Inventory) = (0, 0, []);
        Levels.Clear();
    }

    /// <summary>The player has played on another device.</summary>
    public void PlayElsewhere()
    {
        LastDevice = "another device";
        SyncId++;
    }
}
