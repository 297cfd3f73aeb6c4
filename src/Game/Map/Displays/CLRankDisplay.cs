using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;

namespace Lumo.Game.Map;

/// <summary>
/// The player's rank in the champions league, and how long there is time to better it. Once the time is up it asks the
/// backend how the league has ended. The final rank stays until the next league.
/// </summary>
public sealed class CLRankDisplay : MapDisplay
{
    private readonly Text _rank = Kit.Words(ButtonLook.Gold.Ink, 3.6f, 1.1f);
    private readonly Countdown _timeLeft;
    private Routine? _check;

    public CLRankDisplay() : base(Art.Ui.League, MapSide.Right)
    {
        var time = Kit.Words(Inks.OnPlate, 2.7f, 0.98f);
        var hand = new SceneObject("Hand", z: -0.01f) { new Sprite(Art.Ui.ClockHand) { Order = 1 } };
        _timeLeft = new Countdown(time, hand) { InUnits = true, Ended = UpdateDisplay };
        Caption.Add(Kit.Stretched(Art.Ui.Pill, default, new(136 * Kit.Pixel, 48 * Kit.Pixel)));
        Caption.Add(new SceneObject("Rank", at: new(0, 0.42f)) { _rank });
        Caption.Add(new SceneObject("Clock", at: new(-0.62f, 0.02f), scale: 0.42f * Kit.PictureScale) { new Sprite(Art.Ui.Clock), hand });
        Caption.Add(new SceneObject("TimeLeft", at: new(0.13f, 0.02f)) { time, _timeLeft });
    }

    /// <summary>The league is over, and the backend has yet to say how.</summary>
    private static bool IsOver => ChampionsLeagueHelper.Instance is { Status: ClStatusType.CONNECTED, IsInChampionsLeague: true, Duration: 0 };

    public override void UpdateDisplay()
    {
        var league = ChampionsLeagueHelper.Instance;
        Object.Active = league.ShowsRank;
        if (!Object.Active) return;
        UpdateRank(league.Rank);
        _timeLeft.Start(static () => ChampionsLeagueHelper.Instance is { IsInChampionsLeague: true } league ? league.Duration : 0);
        if (IsOver && _check is not { Ended: false }) _check = Run(CheckChampionsLeagueResult());
    }

    public void UpdateRank(int rank) => _rank.Words = "#" + rank;

    protected override void Open()
    {
        if (Neighbours.Backend.IsThereConnection) CLLeaderboardDialog.Show();
        else NoConnectionDialog.Show();
    }

    private static IEnumerator<Wait> CheckChampionsLeagueResult()
    {
        while (IsOver)
        {
            yield return Wait.Seconds(1);
            yield return Wait.While(static () => MapManager.Instance is { AnimationFlowInProgress: true });
            var answered = false;
            BackendCaller.Instance.Send(new CLGetStatusCommand(reply =>
            {
                answered = true;
                ChampionsLeagueHelper.TakeStatusOnTime(reply);
            }));
            yield return Wait.Until(() => answered);
        }
    }
}
