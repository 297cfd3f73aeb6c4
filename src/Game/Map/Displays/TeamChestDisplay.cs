using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>The chest that a team fills. When it is full it can be opened for some days, and afterwards it goes.</summary>
public sealed class TeamChestDisplay : EventDisplay
{
    private readonly Sprite _chest = new(Art.Ui.TeamChest);
    private bool _isOver;

    public TeamChestDisplay() : base(MapSide.Left) => Body.Add(Place(_chest));

    /// <summary>One that is over stands wherever there is room.</summary>
    public override bool CanBeSwapped => _isOver;

    private static TeamChestEventManager? Chest => GeneralEventManager.Instance.TeamChest;

    public override void UpdateDisplay()
    {
        var state = Chest?.DisplayState;
        Object.Active = state != null;
        if (state == null) return;
        if (state == TeamChestState.Open) TimeLeft.Start(static () => Chest?.Duration ?? 0);
        else TimeLeft.Start(static () => Chest?.ExtendedDuration ?? 0, instead: state == TeamChestState.Succeed ? Term.Open : Term.CL_Finished);
        _isOver = state == TeamChestState.Finished;
        _chest.Picture = state == TeamChestState.Succeed ? Art.Ui.TeamChestOpen : Art.Ui.TeamChest;
        ChangeState(state == TeamChestState.Succeed);
    }

    protected override void End() => UpdateDisplay();

    protected override void Open()
    {
        if (!FastPropertiesHelper.Instance.IsInSocialTeam) TeamChestJoinTeamDialog.Show();
        else if (Chest is { ChestEntity: null }) Neighbours.Map.ShowError(Term.TeamChestNoInternet);
        else if (Chest != null) TeamChestInfoDialog.Show();
    }
}
