namespace Lumo.Engine;

/// <summary>The surface that the game is drawn on, in its own pixels.</summary>
public sealed class Screen
{
    public Vector2 Size { get; private set; } = new(720, 1280);

    public float Aspect => Size.X / Size.Y;

    public void Resize(int width, int height)
    {
        var size = new Vector2(Math.Max(1, width), Math.Max(1, height));
        if (size == Size) return;
        Size = size;
        World.Current.Objects.Tell<IResized>(static fitted => fitted.Resized());
    }
}
