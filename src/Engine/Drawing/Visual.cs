namespace Lumo.Engine;

/// <summary>
/// Something that is drawn. Later ones cover earlier ones: by layer, then by order, then by depth (the smaller z
/// in front), then by age. A <see cref="SortingGroup"/> above it makes it sort together with its family.
/// </summary>
public abstract class Visual : Sorted
{
    /// <summary>Multiplies what is drawn.</summary>
    public Color Color { get; set; } = Color.White;

    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    /// <summary>Place in the list of working visuals.</summary>
    internal int Number { get; set; }

    /// <summary>Place in what was painted last; see <see cref="Canvas.Begin"/>.</summary>
    internal int Piece;

    internal abstract void Paint(Canvas canvas);

    private protected override void Joined(World world) => world.Drawing.Order.Join(this);

    private protected override void Left(World world) => world.Drawing.Order.Leave(this);
}
