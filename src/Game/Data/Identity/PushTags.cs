namespace Lumo.Game.Data;

/// <summary>Labels by which a messaging service chooses whom to write to. A desktop has none, so they are only logged.</summary>
public static class PushTags
{
    public static void Set(string key, string value) => LogManager.Debug(LogTags.Notification, "Tag {0} is {1}", key, value);
}
