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
        var areThereNew = LevelHelper.Instance.NextLevel < ServerInfoDataHelper.Instance.MaxLevel;
        var leadsToStore = areThereNew && Neighbours.Publisher.HasStorePage;
        return Kit.Message(dialog, areThereNew ? Term.NewLevels : Term.MoreLevels, MirelleLook.BuildOnEdge(), areThereNew ? Term.NewLevelsMessage : Term.MoreLevelsMessage,
            (leadsToStore ? Term.Update : Term.OK, ButtonLook.Mint, Answer));

        void Answer()
        {
            if (leadsToStore) Neighbours.Publisher.OpenStorePage();
            dialog.Close();
        }
    }
}
