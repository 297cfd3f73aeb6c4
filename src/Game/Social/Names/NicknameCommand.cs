using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Social;

/// <summary>Gives the player a name.</summary>
/// <param name="failure">What is told when there is no answer.</param>
/// <param name="completed">Called once: 0 when the backend has taken the name, or why not.</param>
public abstract class NicknameCommand(MessageTypes type, string nickname, int failure, Action<int> completed) : Command<NicknameResponseMessage>(type)
{
    protected override Message Compose() => new NicknameMessage { Nickname = nickname };

    protected override void Succeeded(NicknameResponseMessage answer) => completed(answer.Error);

    protected override void Failed(bool mayBeDone) => completed(failure);
}

/// <summary>For a player who has none among the others of an event.</summary>
public sealed class CreateSocialUserCommand(string nickname, Action<int> completed)
    : NicknameCommand(MessageTypes.CREATE_SOCIAL_USER_MSG, nickname, failure: 1, completed);

/// <summary>For a player who has another one.</summary>
public sealed class ChangeNicknameCommand(string nickname, Action<int> completed) : NicknameCommand(MessageTypes.CHANGE_NICKNAME_MSG, nickname, Failure, completed)
{
    private const int Failure = 2;

    protected override void Succeeded(NicknameResponseMessage answer)
    {
        base.Succeeded(answer);
        if (answer.Error != Failure) InventoryHelper.Instance.SetUserType(UserType.USER_TYPE_NAME_CHANGED, nonSynced: false);
        if (answer.Error == 0) Neighbours.Teams.RefreshUser();
    }
}
