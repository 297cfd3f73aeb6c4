namespace Lumo.Game.Data;

/// <summary>Analytics, and the copy of the player's identity in the cloud.</summary>
public interface IServices
{
    void SendLifeHackEvent(LifeHackData hack, bool restored) { }

    /// <summary>The player has used a booster in a level.</summary>
    void SendBoosterUse(string name) { }

    /// <summary>The player has turned something on or off for good, by the name of the event.</summary>
    void SendStatusChange(string name, bool isOn) { }

    /// <summary>Another player takes over.</summary>
    void ForgetUser() { }

    /// <summary>All progress is wiped, and whatever they keep of it goes as well.</summary>
    void WipeAll() { }
}
