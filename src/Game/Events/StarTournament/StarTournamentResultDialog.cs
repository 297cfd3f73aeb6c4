namespace Lumo.Game.Events;

/// <summary>How a star tournament has ended, for a player who has taken the reward already.</summary>
public sealed class StarTournamentResultDialog : StarTournamentDialog
{
    private ResultPanel _result = null!;

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("StarTournamentResultDialog", static () => new StarTournamentResultDialog().Build()));

    protected override void OnStart()
    {
        if (CreateLeaderboard()) _result.Show(Rank, Reward);
    }

    private SceneObject Build()
    {
        var room = new TallDialog(this, ResultPanel.Height);
        _result = ResultPanel.Build(room, Term.YourRank);
        return Build(room, _result.Object);
    }
}
