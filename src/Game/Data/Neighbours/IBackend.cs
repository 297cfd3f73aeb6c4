namespace Lumo.Game.Data;

/// <summary>The client of the backend.</summary>
public interface IBackend
{
    bool IsThereConnection => false;

    /// <summary>Sends the inventory. The callback comes once, whether it arrived or not.</summary>
    void SyncInventory(Action ended) => ended();

    /// <summary>Reports the daily bonus that the player has just taken.</summary>
    void ClaimDailyBonus() { }

    /// <summary>Sends what a win has changed.</summary>
    void SendLevelWin() { }
}
