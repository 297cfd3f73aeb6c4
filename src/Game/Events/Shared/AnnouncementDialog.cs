namespace Lumo.Game.Events;

/// <summary>Invites the player to an event.</summary>
public abstract class AnnouncementDialog : SimpleDialog
{
    /// <param name="title">Name of the event.</param>
    /// <param name="emblem">Stands for it.</param>
    /// <param name="message">What it is about, in the player's language.</param>
    /// <param name="button">Id of what the button says.</param>
    /// <param name="onClick">What the button does besides closing the dialog.</param>
    protected SceneObject Build(string title, Picture emblem, string message, string button, Action? onClick = null) => Kit.Dialog(this, title, new(Kit.PanelWidth, 8.8f),
        ItemStage.Build(new(0, 1.5f), new(5.4f, 3.3f), ItemPictures.Draw(emblem, default, 2.7f)),
        Kit.Paragraph(new Text(message), new(0, -1.42f), Inks.Dark, 4.3f, new(5.7f, 1.65f)),
        PushButton.Build(button, ButtonLook.Mint, new(0, -3.28f), 4.2f, () =>
        {
            Close();
            onClick?.Invoke();
        }));
}
