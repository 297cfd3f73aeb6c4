namespace Lumo.Game.Data;

/// <summary>Analytics, and the copy of the player's identity in the cloud.</summary>
public interface IServices
{
    void SendLifeHackEvent(LifeHackData hack, bool restored) { }

    /// <summary>Another player takes over.</summary>
    void ForgetUser() { }

    /// <summary>All progress is wiped, and whatever they keep of it goes as well.</summary>
    void WipeAll() { }
}
