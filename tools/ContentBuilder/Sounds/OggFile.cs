using OggVorbisEncoder;

namespace Lumo.ContentBuilder.Sounds;

/// <summary>Packs samples into an Ogg Vorbis file.</summary>
public static class OggFile
{
    /// <summary>The encoder works well only for stereo and up to 0.5.</summary>
    private const float Quality = 0.4f;

    /// <summary>Frames at the beginning that the encoder takes for its own use. What stands there is never heard.</summary>
    private const int Lost = 1024;

    private const int Portion = 4096;

    public static byte[] Write(Stereo sound)
    {
        float[][] data = [[.. new float[Lost], .. sound.Left], [.. new float[Lost], .. sound.Right]];
        var info = VorbisInfo.InitVariableBitRate(2, Stereo.Rate, Quality);
        var ogg = new OggStream(1);
        var state = ProcessingState.Create(info);
        using var file = new MemoryStream();

        ogg.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        ogg.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        ogg.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(all: true);
        for (var i = 0; i < data[0].Length; i += Portion)
        {
            state.WriteData(data, Math.Min(Portion, data[0].Length - i), i);
            WritePackets();
        }
        state.WriteEndOfStream();
        WritePackets();
        WritePages(all: true);
        return file.ToArray();

        void WritePackets()
        {
            while (!ogg.Finished && state.PacketOut(out var packet))
            {
                ogg.PacketIn(packet);
                WritePages(all: false);
            }
        }

        void WritePages(bool all)
        {
            while (ogg.PageOut(out var page, all))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
