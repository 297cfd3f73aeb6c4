using System.Buffers.Binary;

namespace Lumo.ContentBuilder;

/// <summary>Reads how long an Ogg Vorbis file plays from its first and last page.</summary>
public static class OggFileLength
{
    /// <summary>Place of the sample rate in the first page, which holds nothing but the Vorbis identification.</summary>
    private const int SampleRate = 40;

    /// <summary>Place in a page of the number of frames that have been played at its end.</summary>
    private const int Position = 6;

    public static float Seconds(string path)
    {
        var file = File.ReadAllBytes(path).AsSpan();
        var lastPage = file.LastIndexOf("OggS"u8);
        if (lastPage <= 0 || file.Length < SampleRate + 4) throw new ContentFault(path, "not an Ogg file");
        return (float)BinaryPrimitives.ReadInt64LittleEndian(file[(lastPage + Position)..]) / BinaryPrimitives.ReadInt32LittleEndian(file[SampleRate..]);
    }
}
