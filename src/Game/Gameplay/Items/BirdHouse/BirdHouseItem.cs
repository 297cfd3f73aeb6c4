namespace Lumo.Game.Gameplay;

/// <summary>A bird house that lets a bird out at each hit. When the last one needed has left, all houses go.</summary>
public sealed class BirdHouseItem : GoalSenderItem
{
    protected override ItemType Goal => ItemType.Bird;
    protected override Clip Idle => BirdHouseLook.Idle;

    protected override void Send(Hit hit)
    {
        base.Send(hit);
        if (Needed <= 0) Run(LeaveAll());
    }

    private IEnumerator<Wait> LeaveAll()
    {
        yield return Wait.Seconds(BirdHouseLook.SecondsToLeave);
        foreach (var house in AllOfKind().ToList()) house.StartExplode();
    }

    /// <summary>The others may have done all the work while it was shut in.</summary>
    public override void OnSubItemCreated()
    {
        if (Needed <= 0) StartExplode();
    }
}
