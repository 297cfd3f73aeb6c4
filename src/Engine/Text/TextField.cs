namespace Lumo.Engine;

/// <summary>
/// A line or a box that the player types into. It takes the keys after a touch on its collider or after
/// <see cref="Focus"/>, and gives them up with a touch elsewhere, with Enter, or when it is switched off.
/// </summary>
public sealed class TextField(Text label) : Component, IUpdated
{
    private const float BlinkSeconds = 0.5f;

    private static readonly WorldValue<TextField?> _current = new();

    private readonly Text _caret = new("|");
    private readonly Mesh _selection = new() { Color = new Color(0.25f, 0.5f, 1, 0.35f) };
    private string _value = "";
    private int _place, _anchor;
    private float _blinkFrom;
    private bool _telling, _dragging;

    /// <summary>Told after every change, by the player or by code. What it sets itself is not told again.</summary>
    public event Action<string>? Changed;

    /// <summary>Told when the player has finished with Enter.</summary>
    public event Action? Entered;

    /// <summary>Shown while there is nothing in it and nobody types.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Most characters that it takes; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>Enter begins a new line instead of ending the input.</summary>
    public bool HasLines { get; set; }

    /// <summary>The one that takes the keys, or null.</summary>
    public static TextField? Current => _current.Value;

    public bool Focused => ReferenceEquals(Current, this);

    public string Value
    {
        get => _value;
        set
        {
            if (_value == value) return;
            _value = Limit > 0 ? Cut(value, Limit) : value;
            _place = _anchor = Math.Min(_place, _value.Length);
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

    /// <summary>The selected part runs from the place where the selection began to the caret, or the other way.</summary>
    private (int From, int To) Selection => (Math.Min(_anchor, _place), Math.Max(_anchor, _place));

    public void Focus()
    {
        if (Focused || !Working) return;
        Current?.Leave();
        _current.Value = this;
        GoTo(_value.Length);
    }

    public void Leave()
    {
        if (!Focused) return;
        _current.Value = null;
        _dragging = false;
        Show();
    }

    public void Update()
    {
        var input = World.Current.Input;
        if (input.Touch is { } touch && Camera.Main is { } camera) Follow(touch.Phase, camera.ToWorld(touch.Position));
        if (Focused) Edit(input);
        _caret.Enabled = Focused && (int)((Time.Running - _blinkFrom) / BlinkSeconds) % 2 == 0;
    }

    protected override void OnWake()
    {
        _selection.Layer = _caret.Layer = label.Layer;
        _selection.Order = _caret.Order = label.Order + 1;
        _caret.Style = label.Style;
        _caret.Enabled = false;
        label.Marks = false;
        label.Object.Add(new SceneObject("Selection") { _selection });
        label.Object.Add(new SceneObject("Caret") { _caret });
        Show();
    }

    protected override void OnDisabled() => Leave();

    /// <summary>A touch places the caret, and selects what it is drawn over.</summary>
    private void Follow(TouchPhase phase, Vector2 point)
    {
        if (phase == TouchPhase.Began)
        {
            _dragging = Collider.At(point)?.Object == Object;
            if (_dragging) Focus();
            else Leave();
        }
        if (!_dragging || phase is not (TouchPhase.Began or TouchPhase.Moved)) return;
        var place = label.CharactersBefore(label.Object.ToLocal(point));
        if (place > 0 && char.IsHighSurrogate(_value[place - 1])) place--;
        GoTo(place, selects: phase == TouchPhase.Moved || World.Current.Input.Selects);
    }

    private void Edit(Input input)
    {
        if (input.Typed.Length > 0) Insert(Clean(input.Typed));
        if (input.Pressed(Key.SelectAll)) Select(0, _value.Length);
        var (from, to) = Selection;
        if (from < to && (input.Pressed(Key.Copy) || input.Pressed(Key.Cut))) input.Copy(_value[from..to]);
        if (input.Pressed(Key.Cut)) Insert("");
        if (input.Pressed(Key.Backspace)) Remove(input.ByWords ? WordBefore(_place) : Before(_place));
        if (input.Pressed(Key.Delete)) Remove(input.ByWords ? WordAfter(_place) : After(_place));
        if (input.Pressed(Key.Left)) Step(input.ByWords ? WordBefore(_place) : Before(_place), from);
        if (input.Pressed(Key.Right)) Step(input.ByWords ? WordAfter(_place) : After(_place), to);
        if (input.Pressed(Key.Home)) GoTo(0, input.Selects);
        if (input.Pressed(Key.End)) GoTo(_value.Length, input.Selects);
        if (!input.Pressed(Key.Enter)) return;
        if (HasLines)
        {
            Insert("\n");
            return;
        }
        Leave();
        Entered?.Invoke();

        // an arrow leaves a selection at its end, unless it makes it longer
        void Step(int place, int end) => GoTo(from < to && !input.Selects ? end : place, input.Selects);
    }

    /// <summary>Pasted lines stay lines in a box, and follow one another in a line.</summary>
    private string Clean(string typed)
    {
        typed = HasLines ? typed.ReplaceLineEndings("\n") : typed.Trim('\r', '\n').ReplaceLineEndings(" ");
        return new string([.. typed.Where(static letter => letter == '\n' || !char.IsControl(letter))]);
    }

    /// <summary>Puts text in the place of what is selected.</summary>
    private void Insert(string text)
    {
        var (from, to) = Selection;
        text = Cut(text, Limit == 0 ? text.Length : Math.Max(0, Limit - _value.Length + to - from));
        Value = string.Concat(_value.AsSpan(0, from), text, _value.AsSpan(to));
        GoTo(Math.Min(from + text.Length, _value.Length));
    }

    /// <summary>Removes what is selected or, if nothing is, all between the caret and a place.</summary>
    private void Remove(int place)
    {
        if (_anchor == _place) _anchor = place;
        Insert("");
    }

    private void GoTo(int place, bool selects = false) => Select(selects ? _anchor : place, place);

    private void Select(int anchor, int place)
    {
        (_anchor, _place) = (anchor, place);
        Show();
    }

    /// <summary>The start of a text that is too long, without half a character at its end.</summary>
    public static string Cut(string text, int most) =>
        text.Length <= most ? text : text[..(most > 0 && char.IsHighSurrogate(text[most - 1]) ? most - 1 : most)];

    private int Before(int place) => place == 0 ? 0 : place - (place > 1 && char.IsLowSurrogate(_value[place - 1]) ? 2 : 1);

    private int After(int place) =>
        place == _value.Length ? place : place + (char.IsHighSurrogate(_value[place]) && place + 1 < _value.Length ? 2 : 1);

    private int WordBefore(int place)
    {
        while (place > 0 && char.IsWhiteSpace(_value[place - 1])) place--;
        while (place > 0 && !char.IsWhiteSpace(_value[place - 1])) place--;
        return place;
    }

    private int WordAfter(int place)
    {
        while (place < _value.Length && char.IsWhiteSpace(_value[place])) place++;
        while (place < _value.Length && !char.IsWhiteSpace(_value[place])) place++;
        return place;
    }

    private void Show()
    {
        label.Words = _value;
        Placeholder?.Active = _value.Length == 0 && !Focused;
        _caret.Enabled = Focused;
        _blinkFrom = Time.Running;
        _selection.Enabled = Focused && _anchor != _place;
        if (!Focused) return;
        // the stroke stands with its middle on the middle of the letters
        _caret.Size = label.ShownSize;
        _caret.Object.LocalPosition = new Vector3(label.EndOf(_place) + new Vector2(0, _caret.Size * 0.035f), 0);
        if (_selection.Enabled) _selection.Cover(label.AreasOf(Selection.From, Selection.To));
    }
}
