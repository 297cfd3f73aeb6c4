using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Dialogs;

/// <summary>The presents of seven days, to see what is still to come. Today's is there to be taken.</summary>
public sealed class SevenDaysBountsDialog : SimpleDialog
{
    private const int Columns = 3;

    private static readonly Vector2 CardSize = new(1.96f, 2.3f), FirstAt = new(-1.94f, 2.75f), Pitch = new(1.94f, 2.32f);

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("SevenDaysBountsDialog", static () => new SevenDaysBountsDialog().Build()));

    private void OnClickGet()
    {
        var present = SevenDaysBounts.Claim();
        Close();
        ItemGetDialog.Show(present);
    }

    private SceneObject Build()
    {
        var cards = new SceneObject("Cards");
        for (var day = 0; day < SevenDaysBounts.Days.Count; day++)
        {
            var (column, row) = (day % Columns, day / Columns);
            // the last one has a row to itself
            var isLast = day == SevenDaysBounts.Days.Count - 1;
            var at = new Vector2(isLast ? 0 : FirstAt.X + column * Pitch.X, FirstAt.Y - row * Pitch.Y);
            cards.Add(DayCard.Build(day, SevenDaysBounts.Today, at, isLast ? CardSize + new Vector2((Columns - 1) * Pitch.X, 0) : CardSize));
        }
        return Kit.Dialog(this, Term.SevenDays, new(Kit.PanelWidth, 10.2f), cards,
            PushButton.Build(Term.Claim, ButtonLook.Mint, new(0, -4.05f), 4.2f, OnClickGet));
    }
}
