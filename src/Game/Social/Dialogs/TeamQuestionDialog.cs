namespace Lumo.Game.Social;

/// <summary>Asks whether the player really wants something that can't be undone.</summary>
public abstract class TeamQuestionDialog : SimpleDialog
{
    /// <param name="title">What it is about.</param>
    /// <param name="picture">Stands for it.</param>
    /// <param name="question">In the player's language.</param>
    /// <param name="yes">Id of what the player may want.</param>
    /// <param name="act">Does it.</param>
    protected SceneObject Build(string title, Picture picture, string question, string yes, Action act) => Kit.Dialog(this, title, new(Kit.PanelWidth, 7.2f),
        ItemPictures.Draw(picture, new(0, 1.45f), 1.8f),
        Kit.Paragraph(new Text(question) { Marks = false }, new(0, -0.5f), Inks.Dark, 4.2f, new(5.6f, 1.6f)),
        PushButton.Build(yes, ButtonLook.Red, new(-1.44f, -2.4f), 2.6f, () =>
        {
            Close();
            act();
        }),
        PushButton.Build(Term.Cancel, ButtonLook.Mint, new(1.44f, -2.4f), 2.6f, Close));
}
