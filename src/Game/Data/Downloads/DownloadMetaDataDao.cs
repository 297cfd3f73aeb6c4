namespace Lumo.Game.Data;

/// <summary>The table of all downloads, one row for each purpose.</summary>
public sealed class DownloadMetaDataDao : GenericDao<DownloadMetaData>
{
    private static readonly WorldValue<DownloadMetaDataDao> _instance = new(static () => new DownloadMetaDataDao());

    private DownloadMetaDataDao() : base(
        "download_metadata",
        CountedKey,
        ("content_url", "TEXT", static download => download.ContentUrl),
        ("download_size", "INTEGER NOT NULL", static download => download.DownloadSize),
        ("downloaded_size", "INTEGER NOT NULL", static download => download.DownloadedSize),
        ("version", "TEXT", static download => download.Version),
        ("purpose", "TEXT NOT NULL UNIQUE", static download => download.Purpose),
        ("status", "INTEGER NOT NULL", static download => (int)download.Status),
        ("last_update", "TEXT NOT NULL", static download => download.LastUpdate = DateTimeExtensions.NowInTotalSeconds().ToString()))
    {
    }

    public static DownloadMetaDataDao Instance => _instance.Value;

    public DownloadMetaData? FindByPurpose(string purpose) => FindFirst("SELECT * FROM download_metadata WHERE purpose=?1", purpose);

    protected override DownloadMetaData CreateEntityFromRow(DataRow row) =>
        new(row.Text("content_url"), row.Int("download_size"), row.Text("version"), row.Text("purpose"))
        {
            DownloadedSize = row.Int("downloaded_size"),
            Status = (DownloadStatus)row.Int("status"),
            LastUpdate = row.Text("last_update"),
        };
}
