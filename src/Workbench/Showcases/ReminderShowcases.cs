/*
 * Lists the reminders that the game would hand to a device, sorted by their delay, in a dialog.
 * Events are begun and lives used up first, since they are what there is to remind of. The
 * recording Device must then be in place before Notifications.Prepare runs, because the list is
 * read from it right afterwards.
 */
using Lumo.Game.Data;
using Lumo.Game.Reminders;

namespace Lumo.Workbench;

/// <summary>What a device with a screen of its own would be asked to say, and when.</summary>
internal static class ReminderShowcases
{
    private const float Row = 0.68f;

    /// <summary>A player without lives leaves in the middle of all events.</summary>
    [Showcase("Reminders")]
    private static void Reminders()
    {
        DialogShowcases.BuildScene();
        MadeUpEvents.Begin();
        MadeUpEvents.StarTournament();
        MadeUpEvents.TeamTournament();
        MadeUpEvents.TeamChest(stars: 840);
        while (LifeStatusHelper.Instance.UseLife()) { }
        var device = new Device();
        HalyardNativeTools.Instance = device;
        Notifications.Prepare();
        var said = device.Reminders.OrderBy(static reminder => reminder.Delay).ToArray();
        // The panel grows by one row for each reminder. With 4 of them the rows stand at 0.56,
        // -0.12, -0.8 and -1.48, the earliest on top.
        DialogManager.Instance.ShowDialog(new Template("Reminders", () =>
            Kit.Dialog(new GenericMessageDialog(), new Text(said.Length.ToString()), new(Kit.PanelWidth, 1.9f + Row * said.Length),
                [.. said.Select((reminder, i) => Show(reminder, Row * (said.Length / 2f - i) - 0.8f))])));
    }

    private static SceneObject Show((int Delay, string Message, string Title) reminder, float y)
    {
        var (time, message) = (Kit.Words(Inks.Soft, 2.6f, 1.2f), new Text { Style = Inks.Dark, Size = 2.3f, Box = new(4.6f, Row), Wraps = true, Fits = true, Align = TextAlign.Left });
        // The delay is in seconds from now and is shown as the day and time it leads to.
        time.Words = Time.Now.AddSeconds(reminder.Delay).ToString("dd. HH:mm");
        message.Words = reminder.Title.Length > 0 ? $"{reminder.Title}: {reminder.Message}" : reminder.Message;
        return new SceneObject("Reminder", at: new(0, y)) { new SceneObject("Time", at: new(-2.35f, 0)) { time }, new SceneObject("Message", at: new(0.75f, 0)) { message } };
    }

    /// <summary>
    /// Keeps the delay and the words of each notification instead of passing it on. The id, sound
    /// and vibration are dropped.
    /// </summary>
    private sealed class Device : DesktopNativeTools
    {
        public List<(int Delay, string Message, string Title)> Reminders { get; } = [];

        public override void CreateLocalNotification(int id, int delay, string message, string title, bool useSound, bool useVibration) =>
            Reminders.Add((delay, message, title));
    }
}
