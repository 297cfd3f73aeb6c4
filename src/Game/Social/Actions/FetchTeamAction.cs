using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>Asks for teams that would suit the player.</summary>
public sealed class FetchTeamAction : OneAction
{
    internal FetchTeamAction(SocialHelper helper) : base(helper, needsUser: false) =>
        Session.On("response-suggest-team", arguments => OnAnswer(arguments is [{ ValueKind: JsonValueKind.Null }, _] ? Answer.Read(arguments) : default));

    public IReadOnlyList<SuggestedTeam> Teams { get; internal set; } = [];

    public void Begin() => Begin(() => Session.Emit("request-suggest-team", UserModule.Level));

    protected override void Succeed(JsonElement payload) => Teams = [.. payload.Items().Select(static team => new SuggestedTeam(team))];

    /// <summary>Nobody has asked for anything that could go wrong.</summary>
    protected override void Fail(SocialError? error) { }
}
