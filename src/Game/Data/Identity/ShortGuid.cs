using System.Buffers.Text;

namespace Lumo.Game.Data;

/// <summary>A GUID as 22 characters that fit into addresses and file names.</summary>
public readonly record struct ShortGuid(Guid Guid)
{
    public static ShortGuid NewGuid() => new(Guid.NewGuid());

    public static ShortGuid Parse(string text) => new(new Guid(Base64Url.DecodeFromChars(text)));

    public override string ToString() => Base64Url.EncodeToString(Guid.ToByteArray());
}
