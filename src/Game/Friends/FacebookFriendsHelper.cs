using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Friends;

/// <summary>Remembers the best scores of the player's friends in the levels that the player has looked at.</summary>
public static class FacebookFriendsHelper
{
    private const int MostLevels = 1000;

    private static readonly WorldValue<SimpleLimitedCache<int, IReadOnlyList<FriendScore>>> _scoreCache = new(static () => new(MostLevels));

    [ForgetsPlayer]
    public static void Reset() => _scoreCache.Value.Clear();

    public static void AddScores(int levelNo, IReadOnlyList<FriendScore> scores) => _scoreCache.Value.Put(levelNo, scores);

    /// <summary>Null as long as nobody has asked for them.</summary>
    public static IReadOnlyList<FriendScore>? GetScores(int levelNo) => _scoreCache.Value.Get(levelNo);
}
