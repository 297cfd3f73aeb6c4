namespace Lumo.Game.Gameplay;

/// <summary>Stands between another item and all hits, and breaks at the first one. Of several rockets of fireworks, only the first is for it.</summary>
public abstract class ProtectingItem : LayeredItem
{
    private Item? _target;

    protected abstract Item? Protected { get; }

    public override int GetFireworksPriority() => IncomingFireworksRocketCount == 0 ? 0 : Protected?.GetFireworksPriority() ?? -1;

    public override int SelectedByFireworks()
    {
        _target = IncomingFireworksRocketCount == 0 ? this : Protected;
        return ReferenceEquals(_target, this) ? base.SelectedByFireworks() : _target?.SelectedByFireworks() ?? -1;
    }

    public override Item? GetFireworksTarget() => _target;
}
