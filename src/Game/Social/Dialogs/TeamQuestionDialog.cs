namespace Lumo.Game.Social;

/// <summary>Asks whether the player really wants something that can't be undone.</summary>
public abstract class TeamQuestionDialog : SimpleDialog
{
    /// <param name="title">What it is about.</param>
    /// <param name="picture">Stands for it.</param>
    /// <param name="question">In the player's language.</param>
    /// <param name="yes">Id of what the player may want.</param>
    /// <param name="act">Does it.</param>
    protected SceneObject Build(string title, Picture picture, string question, string yes, Action act)
    {
        var words = new Text(question) { Style = Inks.Dark, Size = 4.2f, Box = new(5.6f, 1.6f), Wraps = true, Fits = true, Marks = false };
        return Kit.Dialog(this, title, new(Kit.PanelWidth, 6.8f),
            ItemPictures.Draw(picture, new(0, 1.25f), 1.8f),
            new SceneObject("Question", at: new(0, -0.65f)) { words },
            PushButton.Build(yes, ButtonLook.Red, new(-1.44f, -2.2f), 2.6f, () =>
            {
                Close();
                act();
            }),
            PushButton.Build(Term.Cancel, ButtonLook.Mint, new(1.44f, -2.2f), 2.6f, Close));
    }
}
