using Lumo.Game.Data;

namespace Lumo.Game.Tests.Friends;

/// <summary>A network of friends that does what the test wants.</summary>
/// <param name="answers">What it says to a login or a logout: yes or no, nothing at all, or more than once.</param>
internal sealed class Network(params bool[] answers) : IFriends
{
    public List<FacebookFriend> Friends { get; } = [];
    public List<IReadOnlyList<string>> Invited { get; } = [];
    public bool IsBroken { get; init; }

    /// <summary>Called before it answers to a login or a logout.</summary>
    public Action? Asked { get; init; }

    public bool Exists => true;

    public void Login(Answer<string?> ended) => Say(answer => ended.Give(answer ? "proof" : null));

    public void Logout(Answer<bool> ended) => Say(ended.Give);

    public void GetFriends(Answer<IReadOnlyList<FacebookFriend>> received) => received.Give(Friends);

    public void Invite(IReadOnlyList<string> friends) => Invited.Add(friends);

    private void Say(Action<bool> ended)
    {
        Asked?.Invoke();
        foreach (var answer in answers) ended(answer);
        if (IsBroken) throw new InvalidOperationException("The network is upset.");
    }
}
