using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Friends;

/// <summary>Asks for the best scores of the player's friends in a level.</summary>
/// <param name="levelNo">The level.</param>
/// <param name="friends">The friends.</param>
/// <param name="completed">Told once whether they are known now.</param>
public sealed class GetFriendsScoresCommand(int levelNo, IReadOnlyList<FacebookFriend> friends, Action<bool> completed)
    : FetchingCommand<GetFriendsScoresResponseMessage>(MessageTypes.GET_FRIENDS_SCORES_MSG, completed)
{
    protected override Message Compose()
    {
        var message = new GetFriendsScoresMessage { LevelNo = levelNo };
        message.Friends.AddRange(friends.Select(static friend => friend.Id));
        return message;
    }

    protected override bool Take(GetFriendsScoresResponseMessage answer)
    {
        LogManager.Debug(LogTags.GetFriendsScoresCommand, "Score of {0} friend retrieved for level {1}", answer.Scores.Count, levelNo);
        FacebookFriendsHelper.AddScores(levelNo, answer.Scores);
        return true;
    }
}
