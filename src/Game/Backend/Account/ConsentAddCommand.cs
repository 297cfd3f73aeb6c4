using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Tells the backend that a player has agreed that data about them is used.</summary>
/// <param name="timestamp">When, in unix milliseconds.</param>
internal sealed class ConsentAddCommand(long timestamp, long userId) : Command<ConsentAddResponseMessage>(MessageTypes.CONSENT_ADD_MSG)
{
    protected override Message Compose() => new ConsentAddMessage { Timestamp = timestamp, UserId = userId };

    protected override void Succeeded(ConsentAddResponseMessage answer) => ConsentHelper.ConsumeConsentUser(answer.UserId);

    /// <summary>What was refused or could not be sent goes out again from the next map.</summary>
    protected override void Failed(bool mayBeDone)
    {
        if (mayBeDone) ConsentHelper.TrySendCommandsAgain();
    }
}
