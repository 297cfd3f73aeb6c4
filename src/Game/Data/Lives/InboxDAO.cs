using System.Text.Json;

namespace Lumo.Game.Data;

/// <summary>Lives that the player was given and has not taken yet.</summary>
public sealed class InboxDAO : CachedDao<int, InboxEntity>, IReset
{
    private static readonly WorldValue<InboxDAO> _instance = new(() => new InboxDAO());

    private InboxDAO() : base(
        "InboxEntries",
        "from TEXT NOT NULL",
        "messageId TEXT",
        "fromId INTEGER",
        "type INTEGER")
    {
        AddMissingColumn("messageId TEXT");
        AddMissingColumn("fromId INTEGER NOT NULL DEFAULT 0");
        AddMissingColumn("type INTEGER DEFAULT 0");
    }

    public static InboxDAO Instance => _instance.Value;

    /// <summary>False when this gift is there already.</summary>
    public bool AddEntry(string from, string messageId, long fromId, int type)
    {
        // old tables keep the lower half of a giver's id only
        var entry = new InboxEntity(from, messageId, (int)fromId, type);
        if (Records.Any(known => known.MessageId == entry.MessageId && known.FromId == entry.FromId)) return false;
        CreateEntity(entry);
        return true;
    }

    public int GetCount() => Records.Count;

    public int GetCountByType(int type) => Records.Count(entry => entry.Type == type);

    /// <summary>Oldest first; null when there is none.</summary>
    public List<InboxEntity>? GetAllEntries() => Records.Count == 0 ? null : [.. Records.OrderBy(entry => entry.Id)];

    public void RemoveEntry(int id) => Delete(id);

    public void Reset() => RemoveAll();

    /// <summary>Keeps the inbox of a player who leaves. An empty one leaves no file.</summary>
    public void SaveToFile(string filename)
    {
        if (PathOf(filename) is not { } path) return;
        try
        {
            if (GetAllEntries() is { } entries)
            {
                File.WriteAllBytes(path + ".new", JsonSerializer.SerializeToUtf8Bytes(entries));
                File.Move(path + ".new", path, overwrite: true);
            }
            else File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogManager.Error(LogTags.InboxDao, "Inbox Dao Save to local file Error:{0} Stack:{1}", e.Message, e.StackTrace);
        }
    }

    /// <summary>Brings back the inbox of a player who returns.</summary>
    public void LoadFromFile(string filename)
    {
        if (PathOf(filename) is not { } path || !File.Exists(path)) return;
        try
        {
            foreach (var entry in JsonSerializer.Deserialize<List<InboxEntity>>(File.ReadAllBytes(path)) ?? []) CreateOrUpdate(entry);
            // from now on they are in the inbox, and taken once
            File.Delete(path);
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            LogManager.Error(LogTags.InboxDao, "The inbox of a player who returns can't be read. {0}", e.Message);
        }
    }

    protected override int KeyOf(InboxEntity entity) => entity.Id;

    private static string? PathOf(string filename) =>
        World.Current.DataFolder is { } folder ? Path.Combine(folder, filename + ".dat") : null;
}
