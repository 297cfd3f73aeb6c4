using Lumo.Game.Backend;
using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The running star tournament: how the group stands, and how long there is time to win more stars.</summary>
public sealed class StarTournamentInfoDialog : StarTournamentDialog
{
    private bool _isNameless;

    private StarTournamentInfoDialog(Action nameless) => SetOnDialogClosedCallback(() =>
    {
        if (_isNameless) nameless();
    });

    /// <param name="nameless">Called when a player has closed it whose name the others can't read there.</param>
    public static void Show(Action nameless) =>
        DialogManager.Instance.ShowDialog(new Template("StarTournamentInfoDialog", () => new StarTournamentInfoDialog(nameless).Build()));

    protected override void OnStart()
    {
        if (Tournament != null) BackendCaller.Instance.Send(new StGetStatusCommand(Tournament.GroupId, withList: true, OnCommandResponse));
    }

    /// <summary>Without an answer the last known ranking serves.</summary>
    private void OnCommandResponse(bool success)
    {
        if (this == null || !CreateLeaderboard()) return;
        var user = UserIdHelper.Instance.UserId;
        _isNameless = success && !Neighbours.Publisher.HasOwnName
            && !Tournament!.Leaderboard!.Any(member => member.UserId == user && !string.IsNullOrEmpty(member.Nickname));
    }

    private SceneObject Build()
    {
        var room = new TallDialog(this, EventBanner.Height);
        return Build(room, EventBanner.Build(room, Art.Ui.StarTournament, Term.StarTournamentMessage, () => Tournament?.Duration ?? 0));
    }
}
