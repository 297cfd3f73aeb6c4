namespace Lumo.Game.Data;

/// <summary>The table of all downloads, one row for each purpose.</summary>
public sealed class DownloadMetaDataDao : GenericDao<DownloadMetaData>
{
    private static readonly WorldValue<DownloadMetaDataDao> _instance = new(static () => new DownloadMetaDataDao());

    private DownloadMetaDataDao() : base(
        "download_metadata",
        ("id", CountedKey),
        ("content_url", "TEXT"),
        ("download_size", "INTEGER NOT NULL"),
        ("downloaded_size", "INTEGER NOT NULL"),
        ("version", "TEXT"),
        ("purpose", "TEXT NOT NULL UNIQUE"),
        ("status", "INTEGER NOT NULL"),
        ("last_update", "TEXT NOT NULL"))
    {
    }

    public static DownloadMetaDataDao Instance => _instance.Value;

    public DownloadMetaData? FindByPurpose(string purpose) => FindFirst("SELECT * FROM download_metadata WHERE purpose=?1", purpose);

    protected override object?[] GetValues(DownloadMetaData entity)
    {
        entity.LastUpdate = DateTimeExtensions.NowInTotalSeconds().ToString(CultureInfo.InvariantCulture);
        return
        [
            entity.ContentUrl, entity.DownloadSize, entity.DownloadedSize, entity.Version, entity.Purpose, (int)entity.Status, entity.LastUpdate,
        ];
    }

    protected override DownloadMetaData CreateEntityFromRow(DataRow row) =>
        new(row.Text("content_url"), row.Int("download_size"), row.Text("version"), row.Text("purpose"))
        {
            DownloadedSize = row.Int("downloaded_size"),
            Status = (DownloadStatus)row.Int("status"),
            LastUpdate = row.Text("last_update"),
        };
}
