namespace Lumo.Game.Core.Display;

/// <summary>A small whole number made of pictures of digits, in the middle of its places.</summary>
public sealed class BitmapNumberDisplay : Component
{
    private const float DigitWidth = 0.3f, Indent = 0.1f;

    private readonly Sprite[] _places;

    /// <param name="places">Digits that there is room for.</param>
    public BitmapNumberDisplay(Layer layer, int places)
    {
        _places = new Sprite[places];
        for (var i = 0; i < places; i++) _places[i] = new Sprite { Layer = layer, Order = i };
    }

    private static IReadOnlyList<Picture> Digits { get; } =
    [
        Art.Ui.Digit0, Art.Ui.Digit1, Art.Ui.Digit2, Art.Ui.Digit3, Art.Ui.Digit4,
        Art.Ui.Digit5, Art.Ui.Digit6, Art.Ui.Digit7, Art.Ui.Digit8, Art.Ui.Digit9,
    ];

    /// <summary>Shows nothing for a number below 0.</summary>
    public void Show(int no)
    {
        var used = no < 0 ? 0 : Math.Min(_places.Length, $"{no}".Length);
        for (var i = 0; i < _places.Length; i++, no /= 10)
        {
            _places[i].Enabled = i < used;
            if (i >= used) continue;
            _places[i].Picture = Digits[no % 10];
            _places[i].Object.LocalPosition = new(-DigitWidth * i - Indent * (_places.Length - used), 0, 0);
        }
    }

    public void UpdateSorting(Layer layer, int order)
    {
        for (var i = 0; i < _places.Length; i++) (_places[i].Layer, _places[i].Order) = (layer, order + i);
    }

    protected override void OnWake()
    {
        foreach (var place in _places) Object.Add(new SceneObject("Digit") { place });
    }
}
