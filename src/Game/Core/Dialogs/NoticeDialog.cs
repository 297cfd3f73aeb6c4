using Lumo.Game.Core.Figures;

namespace Lumo.Game.Core.Dialogs;

/// <summary>Hodge tells the player how something has ended.</summary>
public static class NoticeDialog
{
    private static readonly WorldValue<Queue<(string Title, string Message)>> _forMap = new(static () => []);

    /// <summary>Ids of what waits to be said on the map.</summary>
    public static Queue<(string Title, string Message)> ForMap => _forMap.Value;

    /// <summary>Tells the player something as soon as there is a map. Both are ids of texts. Saying the same twice is harmless.</summary>
    public static void ShowOnMap(string title, string message)
    {
        if (!ForMap.Contains((title, message))) ForMap.Enqueue((title, message));
    }

    /// <param name="title">Id of what the ribbon says.</param>
    /// <param name="message">In the player's language. It may hold what players have written.</param>
    /// <param name="closed">Called when it has been read.</param>
    public static void Show(string title, string message, Action? closed = null) => DialogManager.Instance.ShowDialog(new Template("NoticeDialog", () =>
    {
        var dialog = new GenericMessageDialog { OffsetY = -0.8f, ActionToPerformOnClose = closed };
        return Kit.DialogWithFigure(dialog, title, new(Kit.PanelWidth, 5.6f), HodgeLook.BuildAwake(),
            Kit.Paragraph(new Text(message) { Marks = false }, new(0, -0.02f), Inks.Dark, 4.2f, new(5.6f, 1.3f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.6f), 3.6f, dialog.Close));
    }));
}
