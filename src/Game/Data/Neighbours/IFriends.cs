namespace Lumo.Game.Data;

/// <summary>A network where the player has friends. Where there is none, nothing in the game speaks of friends.</summary>
public interface IFriends
{
    bool Exists => false;

    /// <summary>Address of the player's own picture, or empty.</summary>
    string ImagePath => "";

    /// <summary>Lets the player log in there, which may take minutes.</summary>
    /// <param name="ended">Told what proves to the backend who the player is there, or null when nobody has logged in.</param>
    void Login(Answer<string?> ended) => ended.Give(null);

    void Logout(Answer<bool> ended) => ended.Give(false);

    /// <summary>Asks for the player's friends. The answer may be empty.</summary>
    void GetFriends(Answer<IReadOnlyList<FacebookFriend>> received) => received.Give([]);

    /// <summary>Asks some of them to come and play.</summary>
    void Invite(IReadOnlyList<string> friends) { }
}

/// <param name="Id">Of the friend in the network.</param>
/// <param name="Name">As the friend writes it.</param>
/// <param name="ImagePath">Address of the friend's picture, or empty.</param>
public readonly record struct FacebookFriend(string Id, string Name, string ImagePath);
