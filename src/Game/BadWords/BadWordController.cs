using System.Text.Json;
using Lumo.Game.Backend;
using Lumo.Game.Protocol;

namespace Lumo.Game.BadWords;

/// <summary>
/// Gives the <see cref="BadWordFilter"/> its lists: those that came with the game, or newer ones that the backend has sent
/// since and that were kept.
/// </summary>
public static class BadWordController
{
    private const string EndPoint = "badwords", DefaultPath = "language/badwords.json", FilePath = "badwords.dat";

    private static readonly WorldValue<int> _currentVersion = new();

    /// <summary>Number of the lists in use.</summary>
    public static int CurrentVersion => _currentVersion.Value;

    private static string? LocalFilePath => World.Current.DataFolder is { } folder ? Path.Combine(folder, FilePath) : null;

    /// <summary>Once at every start.</summary>
    public static void Init()
    {
        LoadPackaged();
        if (LoadLocalData() is { JsonData: { } lists } kept && kept.Version > CurrentVersion && BadWordFilter.GetFilter().LoadData(lists))
            _currentVersion.Value = kept.Version;
        RemoteConfigChecker.FetchData(EndPoint, CurrentVersion, OnRemoteDataReceived);
    }

    private static void LoadPackaged()
    {
        try
        {
            var lists = World.Current.Files.ReadText(DefaultPath);
            using var document = JsonDocument.Parse(lists);
            if (BadWordFilter.GetFilter().LoadData(lists)) _currentVersion.Value = document.RootElement.GetProperty("version").GetInt32();
        }
        catch (Exception e) when (e is ContentException or JsonException or KeyNotFoundException)
        {
            World.Current.Report(e as ContentException ?? new ContentException(DefaultPath, "is damaged", e));
        }
    }

    private static RemoteConfigData? LoadLocalData()
    {
        if (LocalFilePath is not { } path || !File.Exists(path)) return null;
        try
        {
            return BackendSerializer.Read<RemoteConfigData>(MessageFile.Open(File.ReadAllBytes(path)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DamagedMessageException)
        {
            LogManager.Error(LogTags.BadWordController, "The newer lists of bad words can't be read. {0}", e.Message);
            return null;
        }
    }

    /// <summary>Only lists that can be used take the place of the old ones.</summary>
    private static void OnRemoteDataReceived(RemoteConfigData? data)
    {
        if (data is not { JsonData: { } lists } || data.Version <= CurrentVersion || !BadWordFilter.GetFilter().LoadData(lists)) return;
        _currentVersion.Value = data.Version;
        if (LocalFilePath is not { } path) return;
        try
        {
            File.WriteAllBytes(path + ".new", MessageFile.Wrap(BackendSerializer.Write(data)));
            File.Move(path + ".new", path, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogManager.Error(LogTags.BadWordController, "The newer lists of bad words can't be kept. {0}", e.Message);
        }
    }
}
