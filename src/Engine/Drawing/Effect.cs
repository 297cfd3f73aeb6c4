namespace Lumo.Engine;

/// <summary>A shader by the name of its file, with the numbers that this one thing hands to it.</summary>
public sealed class Effect(string name)
{
    private readonly Dictionary<string, float> _numbers = [];

    public string Name { get; } = name;

    /// <summary>Grows with each change, so that drawing can see whether anything is new.</summary>
    public int Version { get; private set; }

    public IReadOnlyDictionary<string, float> Numbers => _numbers;

    /// <summary>A number of the shader by its name there; 0 until it is set.</summary>
    public float this[string number]
    {
        get => _numbers.GetValueOrDefault(number);
        set
        {
            if (_numbers.TryGetValue(number, out var old) && old == value) return;
            _numbers[number] = value;
            Version++;
        }
    }
}
