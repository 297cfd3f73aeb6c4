namespace Lumo.Game.Core.Dialogs;

/// <summary>The area of a dialog: a tap outside of it closes the dialog. In world units, from the dialog's place.</summary>
public sealed class TouchBounds(Vector2 size, Vector2 offset = default) : Component
{
    public Vector2 Size { get; set; } = size;
    public Vector2 Offset { get; } = offset;
}
