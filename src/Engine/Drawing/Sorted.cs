namespace Lumo.Engine;

/// <summary>Has a place in the order of drawing: by layer, then by order.</summary>
public abstract class Sorted : Component
{
    public Layer Layer { get; set => Change(ref field, value); }
    public int Order { get; set => Change(ref field, value); }

    private void Change<T>(ref T place, T value) where T : IEquatable<T>
    {
        if (place.Equals(value)) return;
        place = value;
        if (Working) World.Current.Drawing.Order.Change();
    }
}
