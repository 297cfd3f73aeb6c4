namespace Lumo.Engine;

/// <summary>A way of colouring pixels, by the name of its file in content/effects, with the numbers that this one thing hands to it.</summary>
public sealed class Effect(string name)
{
    private readonly Dictionary<string, Vector4> _values = [];

    public string Name { get; } = name;

    /// <summary>A number by its name in the file; 0 until it is set.</summary>
    public float this[string number]
    {
        get => ValueOf(number).X;
        set => _values[number] = new Vector4(value);
    }

    /// <summary>Sets a colour by its name in the file.</summary>
    public void SetColor(string color, Color value) => _values[color] = value.Four;

    /// <summary>A number in its first part, or a colour.</summary>
    public Vector4 ValueOf(string value) => _values.GetValueOrDefault(value);
}
