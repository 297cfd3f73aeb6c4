using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>Asks whether the player really wants to leave a level, and says what that costs.</summary>
public sealed class QuitDialog : SimpleDialog
{
    private readonly Level _level;

    private QuitDialog(Level level) => _level = level;

    public static void Show(Level level)
    {
        // it comes from the settings, where the level lies in the dark already
        DialogLibrary.Instance?.ShowDialogBackgroundFast();
        DialogManager.Instance.ShowDialog(new Template("QuitDialog", () => new QuitDialog(level).Build()));
    }

    public void YesClicked()
    {
        // it can have been won meanwhile: then it is not given up
        if (!_level.LevelWon)
        {
            _level.Cancelled = true;
            PlayerLevelHost.Lose(_level, quit: true);
        }
        Close();
    }

    private SceneObject Build() => Build(this, Term.QuitLevel, (Term.Quit, YesClicked), (Term.KeepPlaying, Close));

    /// <summary>A question whose answer may cost the level.</summary>
    internal static SceneObject Build(SimpleDialog dialog, string title, (string Words, Action Click) leave, (string Words, Action Click) stay)
    {
        var crowns = Neighbours.Events.CrownStage;
        var message = crowns > 0 ? Term.CrownRushQuit : LifeStatusHelper.Instance.GetUnlimitedLifeTime() > 0 ? Term.QuitText : Term.Lose1Live;
        return Kit.Dialog(dialog, title, new(Kit.PanelWidth, 6.6f),
            crowns > 0 ? CrownRow.Build(crowns, new(0, 1.05f), 1.3f) : BeatingHeart.Build(Art.Ui.HeartBroken, new(0, 1.1f), 2),
            Kit.Paragraph(message, new(0, -0.65f), Inks.Dark, 4.2f, new(5.6f, 1.1f)),
            PushButton.Build(leave.Words, ButtonLook.Red, new(-1.44f, -2.1f), 2.6f, leave.Click),
            PushButton.Build(stay.Words, ButtonLook.Mint, new(1.44f, -2.1f), 2.6f, stay.Click));
    }
}
