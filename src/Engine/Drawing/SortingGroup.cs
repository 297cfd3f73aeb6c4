namespace Lumo.Engine;

/// <summary>Draws all that is on its object and below it as one thing, at one place among the others.</summary>
public sealed class SortingGroup : Component
{
    private Layer _layer;
    private int _order;

    public Layer Layer
    {
        get => _layer;
        set
        {
            _layer = value;
            Resort();
        }
    }

    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            Resort();
        }
    }

    protected override void OnEnabled() => Resort();
    protected override void OnDisabled() => Resort();

    private void Resort()
    {
        if (Woken) World.Current.Drawing.Resort();
    }
}
