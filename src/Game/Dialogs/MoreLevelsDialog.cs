using Lumo.Game.Core.Figures;
using Lumo.Game.Data;

namespace Lumo.Game.Dialogs;

/// <summary>For players who have won every level that there is. Some may wait in a newer version.</summary>
public sealed class MoreLevelsDialog : SimpleDialog
{
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("MoreLevelsDialog", Build));

    private static SceneObject Build()
    {
        var dialog = new MoreLevelsDialog { OffsetY = -0.9f };
        var areThereNew = LevelHelper.Instance.GetHighestLevelUserWon() + 1 < ServerInfoDataHelper.Instance.MaxLevel;
        var leadsToStore = areThereNew && Neighbours.Publisher.HasStorePage;
        var mirelle = new SceneObject("Mirelle", at: new(0, -0.35f), scale: 0.8f) { MirelleLook.BuildDancing() };
        return Kit.DialogWithFigure(dialog, areThereNew ? Term.NewLevels : Term.MoreLevels, new(Kit.PanelWidth, 5.6f), mirelle,
            Kit.Paragraph(areThereNew ? Term.NewLevelsMessage : Term.MoreLevelsMessage, new(0, -0.02f), Inks.Dark, 4, new(5.6f, 1.3f)),
            PushButton.Build(leadsToStore ? Term.Update : Term.OK, ButtonLook.Mint, new(0, -1.6f), 3.6f, () =>
            {
                if (leadsToStore) Neighbours.Publisher.OpenStorePage();
                dialog.Close();
            }));
    }
}
