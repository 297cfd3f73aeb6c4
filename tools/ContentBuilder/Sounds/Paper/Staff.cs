namespace Lumo.ContentBuilder.Sounds.Paper;

/// <summary>The five lines of one part through a few bars; drums have one line. Places are in distances between two lines.</summary>
public sealed class Staff
{
    private const int MiddleC = 28, TrebleTop = MiddleC + 10, BassTop = TrebleTop - 12;

    private readonly IReadOnlyList<IReadOnlyList<Sign>> _bars;
    private readonly Metre _metre;
    private readonly KeySignature _key;
    private readonly bool _drum, _bass, _high;

    public Staff(SongRecipe song, Part part, KeySignature key, int from, int bars)
    {
        var strikes = song.Strikes.Where(strike => strike.Part == part).ToList();
        var pitches = strikes.SelectMany(strike => strike.Pitches).ToList();
        Name = part.Name;
        _metre = song.Metre;
        _key = key;
        _drum = pitches.Distinct().Count() < 3 && part.Instrument.Name != "bass";
        _bass = pitches.Average() < Pitch.Middle - 17;
        _high = pitches.Average() > Pitch.Middle + 14;
        _bars = [.. Enumerable.Range(from, bars).Select(bar => Sign.Write(strikes, bar, song.Metre))];
        var places = _bars.SelectMany(bar => bar).SelectMany(sign => sign.Pitches).Select(Place).DefaultIfEmpty(0).ToList();
        Above = Math.Max(3.5f, 1.5f - places.Min());
        Below = Math.Max(3, places.Max() - 4 + 1.5f);
    }

    public string Name { get; }
    public bool IsEmpty => _bars.All(bar => bar.All(sign => sign.IsRest));

    /// <summary>Room that the notes need above and below the lines.</summary>
    public float Above { get; }
    public float Below { get; }

    /// <param name="y">The upper line.</param>
    /// <param name="bar">Where each bar begins; the last number is the end.</param>
    public void Draw(Ink ink, float x, float y, float[] bar)
    {
        for (var line = 0; line < 5; line++)
            if (!_drum || line == 2) ink.Line(x, y + line, bar[^1], y + line, 0.1f);
        if (!_drum)
        {
            ink.Clef(x + 1.8f, _bass ? y + 1 : y + 3, _bass, _high);
            foreach (var (letter, i) in _key.Letters.Select((letter, i) => (letter, i)))
            {
                // The signs stand in the upper part of the staff.
                var top = (_bass ? BassTop : TrebleTop) + 1;
                var step = Enumerable.Range(top - 7, 7).First(step => step % 7 == letter);
                ink.Accidental(x + 4.2f + i, y + (top - 1 - step) / 2f, Math.Sign(_key.Sharps));
            }
        }
        for (var i = 0; i < _bars.Count; i++) DrawBar(ink, _bars[i], y, bar[i], bar[i + 1]);
    }

    private void DrawBar(Ink ink, IReadOnlyList<Sign> signs, float y, float left, float right)
    {
        ink.Line(right, y, right, y + 4, 0.14f);
        var full = signs[^1].End;
        if (signs is [{ IsRest: true }])
        {
            ink.Rest((left + right) / 2, y + 2, signs[0], wholeBar: true);
            return;
        }
        float X(int place) => left + 1.6f + (right - left - 1.6f) * place / full;

        var changes = new Dictionary<int, int>();
        var group = new List<Sign>();
        foreach (var sign in signs)
        {
            // Short notes of one beat hang together; in 4/4 those of half a bar.
            var beat = _metre.InThrees ? 12 : full == Sign.Whole ? Sign.Half : Sign.Quarter;
            if (group.Count > 0 && (sign.IsRest || sign.Flags == 0 || group[0].Start / beat != sign.Start / beat)) Stems();
            if (sign.IsRest)
            {
                ink.Rest(X(sign.Start), y + 2, sign, wholeBar: false);
                continue;
            }
            foreach (var pitch in sign.Pitches) DrawHead(ink, sign, pitch, X(sign.Start), y, changes);
            group.Add(sign);
            if (sign.Flags == 0) Stems();
            if (sign.Tied) ink.Tie(X(sign.Start) + 0.8f, sign.End == full ? right + 1 : X(sign.End) - 0.8f, y + sign.Pitches.Max(Place) + 0.8f, above: false);
        }
        if (group.Count > 0) Stems();

        void Stems()
        {
            DrawStems(ink, group, X, y);
            group.Clear();
        }
    }

    private void DrawHead(Ink ink, Sign sign, int pitch, float x, float y, Dictionary<int, int> changes)
    {
        var place = Place(pitch);
        ink.Head(x, y + place, sign.Length, _drum);
        if (sign.IsDotted) ink.Dot(x + 1.1f, y + (place % 1 == 0 ? place - 0.5f : place), 0.17f);
        if (_drum) return;
        for (var line = -1; line >= place; line--) ink.Line(x - 0.95f, y + line, x + 0.95f, y + line, 0.1f);
        for (var line = 5; line <= place; line++) ink.Line(x - 0.95f, y + line, x + 0.95f, y + line, 0.1f);
        var (step, change) = _key.Spell(pitch);
        if (change == changes.GetValueOrDefault(step, _key.Change(step))) return;
        changes[step] = change;
        ink.Accidental(x - 1.25f, y + place, change);
    }

    /// <summary>Stems for notes that hang together, and the beams or flags on them.</summary>
    private void DrawStems(Ink ink, IReadOnlyList<Sign> group, Func<int, float> x, float y)
    {
        if (group[0].Length >= Sign.Whole) return;
        var places = group.SelectMany(sign => sign.Pitches).Select(Place).ToList();
        var up = _drum || places.Average() >= 2;
        float Side(Sign sign) => x(sign.Start) + (_drum ? 0 : up ? 0.58f : -0.58f);
        var tip = y + (up ? places.Min() - 3.2f : places.Max() + 3.2f);
        foreach (var sign in group)
            ink.Line(Side(sign), y + (up ? sign.Pitches.Max(Place) : sign.Pitches.Min(Place)), Side(sign), tip, 0.13f);

        var toHeads = up ? 0.75f : -0.75f;
        if (group.Count == 1)
        {
            for (var i = 0; i < group[0].Flags; i++) ink.Flag(Side(group[0]), tip + i * toHeads, up);
            return;
        }
        ink.Line(Side(group[0]), tip, Side(group[^1]), tip, 0.5f);
        for (var i = 0; i < group.Count; i++)
        {
            if (group[i].Flags < 2) continue;
            var other = i + 1 < group.Count && (group[i + 1].Flags > 1 || i == 0) ? i + 1 : i - 1;
            var end = group[other].Flags > 1 ? Side(group[other]) : (Side(group[i]) + Side(group[other])) / 2;
            ink.Line(Side(group[i]), tip + toHeads, end, tip + toHeads, 0.45f);
        }
    }

    /// <summary>How far below the upper line a note stands.</summary>
    private float Place(int pitch) => _drum ? 2 : ((_bass ? BassTop : TrebleTop) - (_key.Spell(pitch).Step - (_high ? 7 : 0))) / 2f;
}
