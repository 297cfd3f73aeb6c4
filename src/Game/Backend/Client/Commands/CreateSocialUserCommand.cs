using Lumo.Game.Backend.Protocol;

namespace Lumo.Game.Backend.Client;

/// <summary>Gives the player a name for tournaments.</summary>
/// <param name="nickname">As it is sent: whoever asks for it has checked it.</param>
/// <param name="completed">Called once: whether the player bears the name now.</param>
public sealed class CreateSocialUserCommand(string nickname, Action<bool> completed)
    : Command<CreateSocialUserResponseMessage>(MessageTypes.CREATE_SOCIAL_USER_MSG)
{
    protected override Message Compose() => new CreateSocialUserMessage { Nickname = nickname };

    protected override void Succeeded(CreateSocialUserResponseMessage answer) => completed(answer.Error == 0);

    protected override void Failed(bool mayBeDone) => completed(false);
}
