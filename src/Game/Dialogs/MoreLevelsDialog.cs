using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Figures;

namespace Lumo.Game.Dialogs;

/// <summary>For players who have won every level that there is.</summary>
public sealed class MoreLevelsDialog : SimpleDialog
{
    private static readonly Template Template = new("MoreLevelsDialog", Build);

    public static void Show() => DialogManager.Instance.ShowDialog(Template);

    private static SceneObject Build()
    {
        var dialog = new MoreLevelsDialog { OffsetY = -0.9f };
        var mirelle = new SceneObject("Mirelle", at: new(0, -0.35f), scale: 0.8f) { MirelleLook.BuildDancing() };
        return Kit.DialogWithFigure(dialog, Term.MoreLevels, new(Kit.PanelWidth, 5.6f), mirelle,
            Kit.Paragraph(Term.MoreLevelsMessage, new(0, -0.02f), Inks.Dark, 4, new(5.6f, 1.3f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.6f), 3.6f, dialog.Close));
    }
}
