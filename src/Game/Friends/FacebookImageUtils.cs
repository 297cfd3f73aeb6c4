using Lumo.Game.Data;

namespace Lumo.Game.Friends;

/// <summary>The files of friends' pictures: small, round, and kept until the player logs out.</summary>
public static class FacebookImageUtils
{
    /// <summary>Pixels from edge to edge.</summary>
    public const int Size = 100;

    private static string? Folder => World.Current.DataFolder is { } folder ? Path.Combine(folder, "FacebookImages") : null;

    /// <param name="purpose">That of the picture's download.</param>
    /// <returns>Null when it was never made.</returns>
    public static Texture? Read(string purpose) => PathOf(purpose) is { } path && File.Exists(path) ? PictureFile.Read(File.ReadAllBytes(path)) : null;

    /// <summary>Makes the round picture out of one that has been downloaded, which is not needed any more.</summary>
    /// <returns>Null when there is none, or when it is no picture.</returns>
    public static Texture? SaveCircularImage(string purpose)
    {
        if (DownloadManager.Instance.GetPath(purpose) is not { } download || PathOf(purpose) is not { } path) return null;
        var photo = PictureFile.Read(File.ReadAllBytes(download), Size);
        DownloadManager.Instance.DeleteFile(purpose);
        if (photo == null) return null;
        var round = CircularImage(photo);
        Directory.CreateDirectory(Folder!);
        File.WriteAllBytes(path, PictureFile.Write(round));
        return round;
    }

    public static void ClearFacebookImages()
    {
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }

    /// <summary>Cuts a circle out of the middle.</summary>
    public static Texture CircularImage(Texture photo)
    {
        var pixels = new byte[Size * Size * 4];
        var (left, top) = (photo.Width / 2 - Size / 2, photo.Height / 2 - Size / 2);
        for (var i = 0; i < Size * Size; i++)
        {
            var (x, y) = (i % Size, i / Size);
            var (fromMiddleX, fromMiddleY) = (x - Size / 2, y - Size / 2);
            if (fromMiddleX * fromMiddleX + fromMiddleY * fromMiddleY >= Size * Size / 4) continue;
            photo.Pixels.AsSpan(((top + y) * photo.Width + left + x) * 4, 4).CopyTo(pixels.AsSpan(i * 4));
        }
        return new Texture(pixels, Size, Size);
    }

    /// <summary>Null also for a friend whose id would lead out of the folder.</summary>
    private static string? PathOf(string purpose) => Folder is { } folder && DownloadManager.IsFileName(purpose) ? Path.Combine(folder, purpose + ".png") : null;
}
