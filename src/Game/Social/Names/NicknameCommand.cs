using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Social;

/// <summary>Gives a player a name among the others of an event.</summary>
/// <param name="nickname">The name.</param>
/// <param name="completed">Called once: 0 when the backend has taken it, or why not.</param>
public sealed class CreateSocialUserCommand(string nickname, Action<int> completed) : Command<NicknameResponseMessage>(MessageTypes.CREATE_SOCIAL_USER_MSG)
{
    private const int Failure = 1;

    protected override Message Compose() => new NicknameMessage { Nickname = nickname };

    protected override void Succeeded(NicknameResponseMessage answer) => completed(answer.Error);

    protected override void Failed(bool mayBeDone) => completed(Failure);
}

/// <summary>Gives a player who has a name another one.</summary>
/// <param name="nickname">The name.</param>
/// <param name="completed">Called once: 0 when the backend has taken it, or why not.</param>
public sealed class ChangeNicknameCommand(string nickname, Action<int> completed) : Command<NicknameResponseMessage>(MessageTypes.CHANGE_NICKNAME_MSG)
{
    private const int Failure = 2;

    protected override Message Compose() => new NicknameMessage { Nickname = nickname };

    protected override void Succeeded(NicknameResponseMessage answer)
    {
        completed(answer.Error);
        if (answer.Error != Failure) InventoryHelper.Instance.SetUserType(UserType.USER_TYPE_NAME_CHANGED, nonSynced: false);
        if (answer.Error == 0) Neighbours.Teams.RefreshUser();
    }

    protected override void Failed(bool mayBeDone) => completed(Failure);
}
