using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Whom a team takes: the level that players must have come to, and whether they have to ask.</summary>
internal sealed class TeamRules
{
    private const int Step = 50;
    private const float LabelX = -1.2f, RowY = 0.53f;

    private readonly Text _level = Kit.Words(Inks.Dark, 4.6f, 1.1f);
    private readonly SceneObject _closed;

    /// <param name="level">At first.</param>
    /// <param name="isClosed">At first.</param>
    public TeamRules(int level = 0, bool isClosed = false)
    {
        _closed = Switch.Build(new(1.6f, -RowY), isClosed, closed => IsClosed = closed);
        Set(level, isClosed);
    }

    public int Level { get; private set; }

    public bool IsClosed { get; private set; }

    public void Set(int level, bool isClosed)
    {
        (Level, IsClosed) = (level, isClosed);
        _closed.Get<Switch>()!.IsOn = isClosed;
        Show();
    }

    /// <param name="at">Its middle.</param>
    public SceneObject Build(Vector2 at)
    {
        var rules = new SceneObject("Rules", at: at)
        {
            Label(Term.LeastLevel, RowY),
            new SceneObject("Level", at: new(1.6f, RowY)) { _level },
            Label(Term.ByRequest, -RowY),
            _closed,
        };
        foreach (var (picture, step, x) in (ReadOnlySpan<(Picture, int, float)>)[(Art.Ui.ButtonMinus, -Step, 0.75f), (Art.Ui.ButtonPlus, Step, 2.45f)])
        {
            var button = Kit.RoundButton(picture, () => Change(step), new(x, RowY));
            button.LocalScale *= 0.8f;
            rules.Add(button);
        }
        return rules;
    }

    private static SceneObject Label(string term, float y)
    {
        var label = Kit.Label(term, new(LabelX, y), Inks.Dark, 4.2f, 3.2f);
        label.Get<Text>()!.Align = TextAlign.Left;
        return label;
    }

    /// <summary>Nobody can ask for more than they have done themselves.</summary>
    private void Change(int step)
    {
        Level = Math.Max(0, Level + step);
        if (step > 0 && Level > UserModule.Level)
        {
            Level = UserModule.Level / Step * Step;
            Neighbours.Map.ShowErrorMessage(Localization.Get(Term.Error_LevelLimit, Level + Step));
        }
        Show();
    }

    private void Show() => _level.Words = Level.ToString();
}
