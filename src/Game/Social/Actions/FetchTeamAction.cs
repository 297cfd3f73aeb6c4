using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>Asks for teams that would suit the player.</summary>
public sealed class FetchTeamAction : FindTeamsAction
{
    internal FetchTeamAction(SocialHelper helper) : base(helper) =>
        Session.On("response-suggest-team", arguments => OnAnswer(arguments is [{ ValueKind: JsonValueKind.Null }, _] ? SocialAnswer.Read(arguments) : default));

    public void Begin() => Begin(() => Session.Emit("request-suggest-team", UserModule.Level));

    /// <summary>Nobody has asked for anything that could go wrong.</summary>
    protected override void Fail(SocialError? error) { }
}
