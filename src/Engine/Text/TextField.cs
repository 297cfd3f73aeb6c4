using System.Numerics;

namespace Lumo.Engine;

/// <summary>
/// A line or a box that the player types into. It takes the keys after a touch on its collider or after
/// <see cref="Focus"/>, and gives them up with a touch elsewhere, with Enter, or when it is switched off.
/// </summary>
public sealed class TextField(Text label) : Component, IUpdated
{
    private const float BlinkSeconds = 0.5f;

    private readonly Text _caret = new("|");
    private string _value = "";
    private int _place;
    private float _blinkFrom;
    private bool _telling;

    /// <summary>Told after every change, by the player or by code. What it sets itself is not told again.</summary>
    public event Action<string>? Changed;

    /// <summary>Told when the player has finished.</summary>
    public event Action<string>? Ended;

    /// <summary>Shown while there is nothing in it and nobody types.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Most characters that it takes; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>Enter begins a new line instead of ending the input.</summary>
    public bool HasLines { get; set; }

    public bool Focused { get; private set; }

    public string Value
    {
        get => _value;
        set
        {
            if (_value == value) return;
            _value = Limit > 0 ? Cut(value, Limit) : value;
            _place = Math.Min(_place, _value.Length);
            Show();
            if (_telling) return;
            _telling = true;
            try
            {
                Changed?.Invoke(_value);
            }
            finally
            {
                _telling = false;
            }
        }
    }

    public void Focus()
    {
        if (Focused || !Working) return;
        Focused = true;
        _place = _value.Length;
        Show();
    }

    public void Leave()
    {
        if (!Focused) return;
        Focused = false;
        Show();
        Ended?.Invoke(_value);
    }

    public void Update()
    {
        var input = World.Current.Input;
        if (input.Touch is { Phase: TouchPhase.Began } touch && Camera.Main is { } camera)
        {
            if (Collider.At(camera.ToWorld(touch.Position))?.Object == Object) Focus();
            else Leave();
        }
        if (!Focused) return;
        Edit(input);
        _caret.Enabled = (int)((Time.Running - _blinkFrom) / BlinkSeconds) % 2 == 0;
    }

    protected override void OnWake()
    {
        _caret.Layer = label.Layer;
        _caret.Order = label.Order + 1;
        _caret.Style = label.Style;
        _caret.Enabled = false;
        label.Marks = false;
        label.Object.Add(new SceneObject("Caret") { _caret });
        Show();
    }

    protected override void OnDisabled() => Leave();

    private void Edit(Input input)
    {
        if (input.Typed.Length > 0) Insert(new string([.. input.Typed.Where(static letter => !char.IsControl(letter))]));
        if (input.Pressed(Key.Backspace)) Remove(Before(_place), _place);
        if (input.Pressed(Key.Delete)) Remove(_place, After(_place));
        if (input.Pressed(Key.Left)) GoTo(Before(_place));
        if (input.Pressed(Key.Right)) GoTo(After(_place));
        if (input.Pressed(Key.Home)) GoTo(0);
        if (input.Pressed(Key.End)) GoTo(_value.Length);
        if (!input.Pressed(Key.Enter)) return;
        if (HasLines) Insert("\n");
        else Leave();
    }

    private void Insert(string text)
    {
        var room = Limit == 0 ? text.Length : Math.Max(0, Limit - _value.Length);
        text = Cut(text, room);
        var place = _place + text.Length;
        Value = _value.Insert(_place, text);
        GoTo(Math.Min(place, _value.Length));
    }

    private void Remove(int from, int to)
    {
        if (from == to) return;
        Value = _value.Remove(from, to - from);
        GoTo(Math.Min(from, _value.Length));
    }

    private void GoTo(int place)
    {
        _place = place;
        Show();
    }

    /// <summary>The start of a text that is too long, without half a character at its end.</summary>
    public static string Cut(string text, int most) =>
        text.Length <= most ? text : text[..(most > 0 && char.IsHighSurrogate(text[most - 1]) ? most - 1 : most)];

    private int Before(int place) => place == 0 ? 0 : place - (place > 1 && char.IsLowSurrogate(_value[place - 1]) ? 2 : 1);

    private int After(int place) =>
        place == _value.Length ? place : place + (char.IsHighSurrogate(_value[place]) && place + 1 < _value.Length ? 2 : 1);

    private void Show()
    {
        label.Words = _value;
        if (Placeholder != null) Placeholder.Active = _value.Length == 0 && !Focused;
        _caret.Enabled = Focused;
        _blinkFrom = Time.Running;
        if (!Focused) return;
        // the stroke stands with its middle on the middle of the letters
        _caret.Size = label.ShownSize;
        _caret.Object.LocalPosition = new Vector3(label.EndOf(_place) + new Vector2(0, _caret.Size * 0.035f), 0);
    }
}
