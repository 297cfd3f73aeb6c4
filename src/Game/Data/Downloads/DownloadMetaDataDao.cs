namespace Lumo.Game.Data;

/// <summary>The table of all downloads, one row for each purpose.</summary>
public sealed class DownloadMetaDataDao : GenericDao<DownloadMetaData>
{
    private static readonly WorldValue<DownloadMetaDataDao> _instance = new(static () => new DownloadMetaDataDao());

    private DownloadMetaDataDao() : base(
        "download_metadata",
        CountedKey,
        "content_url TEXT",
        "download_size INTEGER NOT NULL",
        "downloaded_size INTEGER NOT NULL",
        "version TEXT",
        "purpose TEXT NOT NULL UNIQUE",
        "status INTEGER NOT NULL",
        "last_update TEXT NOT NULL")
    {
    }

    public static DownloadMetaDataDao Instance => _instance.Value;

    public DownloadMetaData? FindByPurpose(string purpose) => FindFirst("SELECT * FROM download_metadata WHERE purpose=?1", purpose);
}
