namespace Lumo.Game.Gameplay;

/// <summary>A piece of something that takes cells in any shape. Pieces that touch are one thing: they share an outline and go together.</summary>
public abstract class LinkedItem(int layers) : LayeredItem(layers)
{
    private Dictionary<Cell, LinkedItem>? _shape;

    protected abstract Outline Outline { get; }

    /// <summary>The whole thing, by its cells.</summary>
    protected IReadOnlyDictionary<Cell, LinkedItem> Shape => _shape!;

    public override bool CanFall() => false;
    public override bool CanBeTapped() => false;
    public override bool CanBeInsideBubble() => false;
    public override bool CanShadowDrop() => true;
    public override bool CanGenerateScoreWithoutExplode() => true;

    /// <summary>Nothing takes it whole.</summary>
    public override void RemoveAllLayers() { }

    public override void PlayWrongMove() { }

    /// <summary>The first piece that is asked finds all others, also those that something holds.</summary>
    public override void OnBoardBuilt()
    {
        if (_shape is not null) return;
        var shape = HalyardGrid.FindShape(CurrentCell!, cell => PieceIn(cell.CurrentItem) ?? PieceIn(cell.CurrentItem?.GetSubItem()));
        foreach (var (cell, piece) in shape)
        {
            piece._shape = shape;
            piece.Outline.Draw(piece.Picture, (right, up) => cell.CurrentGrid.CellAt(cell.X + right, cell.Y + up) is { } other && shape.ContainsKey(other));
        }
    }

    /// <summary>One that was shut in alone has its neighbours only now.</summary>
    public override void OnSubItemCreated() => OnBoardBuilt();

    private LinkedItem? PieceIn(Item? item) => item is LinkedItem { _shape: null } piece && piece.GetItemType() == GetItemType() ? piece : null;

    /// <summary>Moves all pieces as one.</summary>
    protected void PlayOnAll(Clip clip)
    {
        foreach (var piece in Shape.Values) piece.Play(clip);
    }
}
