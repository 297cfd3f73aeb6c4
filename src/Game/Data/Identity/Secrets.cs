using System.Security.Cryptography;
using System.Text;

namespace Lumo.Game.Data;

/// <summary>
/// Keeps tokens from being read by whoever gets hold of the database alone: the key lies in a file of its own that
/// only the player may read.
/// </summary>
internal static class Secrets
{
    private const string Mark = "sealed:";
    private const int KeySize = 32, NonceSize = 12, TagSize = 16;

    private static readonly WorldValue<byte[]> _key = new(FindKey);

    public static string? Seal(string? secret)
    {
        if (secret == null) return null;
        var text = Encoding.UTF8.GetBytes(secret);
        var box = new byte[NonceSize + TagSize + text.Length];
        RandomNumberGenerator.Fill(box.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(_key.Value, TagSize);
        cipher.Encrypt(box.AsSpan(0, NonceSize), text, box.AsSpan(NonceSize + TagSize), box.AsSpan(NonceSize, TagSize));
        return Mark + Convert.ToBase64String(box);
    }

    /// <summary>A text that was never sealed comes back as it is; one whose key is lost is gone.</summary>
    public static string? Open(string? stored)
    {
        if (stored == null || !stored.StartsWith(Mark, StringComparison.Ordinal)) return stored;
        try
        {
            var box = Convert.FromBase64String(stored[Mark.Length..]).AsSpan();
            var text = new byte[box.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(_key.Value, TagSize);
            cipher.Decrypt(box[..NonceSize], box[(NonceSize + TagSize)..], box.Slice(NonceSize, TagSize), text);
            return Encoding.UTF8.GetString(text);
        }
        catch (Exception e) when (e is CryptographicException or FormatException or OverflowException)
        {
            World.Current.Log("A stored token can't be read with this key; the player has to sign in again.");
            return null;
        }
    }

    private static byte[] FindKey()
    {
        var key = RandomNumberGenerator.GetBytes(KeySize);
        if (World.Current.DataFolder is not { } folder) return key;
        var path = Path.Combine(folder, "vevodivov.key");
        try
        {
            if (File.Exists(path) && File.ReadAllBytes(path) is { Length: KeySize } known) return known;
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using var file = new FileStream(path, options);
            file.Write(key);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            World.Current.Log($"The key {path} can't be used, so tokens last for this run only. {e.Message}");
        }
        return key;
    }
}
