namespace Lumo.Game.Gameplay;

/// <summary>A barrel that hides a special item, as the group says that it was drawn from. One without a group is empty.</summary>
public sealed class BarrelItem() : LayeredItem(layers: 3)
{
    private const float GrowthSeconds = 0.4f;

    public override int GetScore() => 0;
    public override bool CanCastShadow() => true;

    /// <summary>Always a target, though no first choice, however many rockets are on their way.</summary>
    public override int GetFireworksPriority() => 2;

    public override Item? ExtractSubItem()
    {
        if (!CurrentLevel!.CurrentItemGroups.TryGetValue(Description.GroupId, out var group)) return null;
        var hidden = CurrentLevel.Factory.CreateSpecialItemWithoutCell(group.GetRandomBarrelItemType(), MatchType.None, Object.Position);
        if (hidden is null) return null;
        hidden.Object.LocalScale = new Vector3(0.5f);
        var growth = hidden.Object.ScaleTo(1, GrowthSeconds).Ease(Ease.OutBack);
        hidden.CleanUpResources += () => growth.Kill();
        return hidden;
    }
}
