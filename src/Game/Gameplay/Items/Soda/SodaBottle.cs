using System.Numerics;

namespace Lumo.Game.Gameplay;

/// <summary>A bottle in a crate. It fizzes when it is shaken.</summary>
public sealed class SodaBottle
{
    private readonly Sprite _glass = new(), _cap = new() { Order = 1 };
    private readonly Particles _fizz = new(SodaLook.Fizz) { Order = 2, PlaysOnWake = false };

    public SodaBottle(Part part)
    {
        Object = new SceneObject(part.ToString(), part: part)
        {
            new SortingGroup(),
            new SceneObject("Glass") { _glass, _cap },
            new SceneObject("Fizz", at: new(0, -0.25f)) { _fizz },
        };
    }

    public SceneObject Object { get; }
    public MatchType Color { get; private set; }

    /// <summary>Puts it into its crate.</summary>
    public void Set(MatchType color, Vector2 place, int order)
    {
        Color = color;
        (_glass.Picture, _cap.Picture) = SodaLook.PicturesOf(color);
        Object.LocalPosition = new(place, 0);
        Object.Get<SortingGroup>()!.Order = order;
    }

    public void Shake() => _fizz.Play();
}
