using System.Globalization;
using System.Numerics;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;

namespace Lumo.Game.Social;

/// <summary>Whom a team takes: the level that players must have come to, and whether they have to ask.</summary>
internal sealed class TeamRules
{
    public const float Height = 2.1f;

    private const int Step = 50;
    private const float LabelX = -1.35f, RowY = 0.53f;

    private readonly Text _level = Kit.Words(Inks.Dark, 4.6f, 1.1f);
    private readonly SceneObject _closed;

    /// <param name="level">At first.</param>
    /// <param name="isClosed">At first.</param>
    public TeamRules(int level = 0, bool isClosed = false)
    {
        (Level, IsClosed) = (level, isClosed);
        _closed = Switch.Build(new(1.75f, -RowY), isClosed, closed => IsClosed = closed);
        Show();
    }

    public int Level { get; private set; }

    public bool IsClosed { get; private set; }

    /// <param name="at">Its middle.</param>
    public SceneObject Build(Vector2 at)
    {
        var rules = new SceneObject("Rules", at: at)
        {
            Label(Term.LeastLevel, RowY),
            new SceneObject("Level", at: new(1.65f, RowY)) { _level },
            Label(Term.ByRequest, -RowY),
            _closed,
        };
        foreach (var (picture, step, x) in (ReadOnlySpan<(Picture, int, float)>)[(Art.Ui.ButtonMinus, -Step, 0.75f), (Art.Ui.ButtonPlus, Step, 2.55f)])
        {
            var button = Kit.RoundButton(picture, () => Change(step), new(x, RowY));
            button.LocalScale *= 0.8f;
            rules.Add(button);
        }
        return rules;
    }

    private static SceneObject Label(string term, float y)
    {
        var label = Kit.Label(term, new(LabelX, y), Inks.Dark, 4.2f, 2.9f);
        label.Get<Text>()!.Align = TextAlign.Left;
        return label;
    }

    /// <summary>Nobody can ask for more than they have done themselves.</summary>
    private void Change(int step)
    {
        var most = UserModule.Level / Step * Step;
        var wanted = Level + step;
        if (wanted > UserModule.Level) SocialHelper.ShowNotice(Localization.Get(Term.Error_LevelLimit, most + Step));
        Level = Math.Clamp(wanted, 0, Math.Max(0, wanted > UserModule.Level ? most : wanted));
        Show();
    }

    private void Show() => _level.Words = Level.ToString(CultureInfo.InvariantCulture);
}
