using Lumo.Game.Backend;

namespace Lumo.Game.Events;

/// <summary>The running star tournament: how the group stands, and how long there is time to win more stars.</summary>
public sealed class StarTournamentInfoDialog : StarTournamentDialog
{
    private static readonly Template Template = new("StarTournamentInfoDialog", static () => new StarTournamentInfoDialog().Build());

    public static void Show() => DialogManager.Instance.ShowDialog(Template);

    protected override void OnStart()
    {
        if (Tournament != null) BackendCaller.Instance.Send(new StGetStatusCommand(Tournament.GroupId, withList: true, OnCommandResponse));
    }

    /// <summary>Without an answer the last known ranking serves.</summary>
    private void OnCommandResponse(bool success)
    {
        if (this != null) CreateLeaderboard();
    }

    private SceneObject Build()
    {
        var room = new TallDialog(this, EventBanner.Height);
        return Build(room, EventBanner.Build(room, Art.Ui.StarTournament, Term.StarTournamentMessage, () => Tournament?.Duration ?? 0));
    }
}
