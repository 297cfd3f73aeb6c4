namespace Lumo.Game.Events;

/// <summary>The head of a dialog about a running event: its emblem, what the player should do, and how long there is time for it.</summary>
public static class EventBanner
{
    public const float Height = 2.3f;

    /// <summary>The stage draws a frame around itself.</summary>
    private const float Frame = 0.3f;

    /// <param name="room">The dialog.</param>
    /// <param name="emblem">Stands for the event.</param>
    /// <param name="message">Id of what there is to do.</param>
    /// <param name="duration">Gives the seconds left.</param>
    /// <param name="inUnits">See <see cref="Countdown.InUnits"/>.</param>
    public static SceneObject Build(TallDialog room, Picture emblem, string message, Func<long> duration, bool inUnits = false)
    {
        var width = room.ListSize.X;
        // the words have the room to the right of the emblem
        var wordsX = Height / 2 + 0.1f;
        return new SceneObject("EventBanner", at: room.Head)
        {
            ItemStage.Build(new((Height - width) / 2, 0), new(Height - Frame), ItemPictures.Draw(emblem, default, 1.75f)),
            Kit.Paragraph(message, new(wordsX, 0.4f), Inks.Dark, 3.9f, new(width - Height - 0.4f, 1.3f)),
            Countdown.Build(new(wordsX, -0.7f), duration, inUnits),
        };
    }
}
