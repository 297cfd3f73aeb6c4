namespace Lumo.Game.Gameplay;

/// <summary>A bottle in a crate. It fizzes when it is shaken.</summary>
public sealed class SodaBottle
{
    private readonly Sprite[] _sprites = [new(), new() { Order = 1 }, new() { Order = 2 }];
    private readonly Particles _fizz = new(SodaLook.Fizz) { Order = 3, PlaysOnWake = false };

    public SodaBottle(Part part)
    {
        Object = new SceneObject(part.ToString(), part: part)
        {
            new SortingGroup(),
            new SceneObject("Fizz", at: new(0, -0.25f)) { _fizz },
        };
        foreach (var sprite in _sprites) Object.Add(sprite);
    }

    public SceneObject Object { get; }
    public MatchType Color { get; private set; }

    /// <summary>Puts it into its crate.</summary>
    public void Set(MatchType color, Vector2 place, int order)
    {
        Color = color;
        for (var i = 0; i < _sprites.Length; i++) _sprites[i].Picture = SodaLook.PicturesOf(color)[i];
        Object.LocalPosition = new(place, 0);
        Object.Get<SortingGroup>()!.Order = order;
    }

    public void Shake() => _fizz.Play();
}
