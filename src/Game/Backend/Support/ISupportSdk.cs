namespace Lumo.Game.Backend;

/// <summary>A help desk with answers to read and people to talk to. A computer has none of its own.</summary>
public interface ISupportSdk
{
    void Login(string userId, string name);

    void RegisterPushToken(string token) { }

    /// <summary>Answers to read.</summary>
    /// <param name="facts">What those who help should know of the player.</param>
    void ShowFaqs(IReadOnlyDictionary<string, object> facts);

    /// <summary>The talk with those who help.</summary>
    void ShowConversation(IReadOnlyDictionary<string, object> facts);

    /// <summary>How much the player has not read yet, as the desk writes it.</summary>
    void RequestUnreadMessageCount(Answer<string> received);

    void Quit() { }
}
