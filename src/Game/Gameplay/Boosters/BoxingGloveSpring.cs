namespace Lumo.Game.Gameplay;

/// <summary>The spring that holds the boxing glove. It is as long as the glove is away.</summary>
public sealed class BoxingGloveSpring(Sprite coil) : Component, ILateUpdated
{
    public Sprite Coil => coil;

    /// <summary>Where it is fixed, in the world.</summary>
    public float Start { get; set; }

    public void LateUpdate()
    {
        var size = coil.Picture!.Size;
        coil.Size = new Vector2(MathF.Max(size.X, Object.Position.X - Start + 0.4f), size.Y);
    }
}
