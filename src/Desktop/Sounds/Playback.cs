using System.Runtime.InteropServices;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>One voice on its way to the loudspeaker.</summary>
internal abstract class Playback : IDisposable
{
    /// <summary>Keeps it going for another frame. False once it has come to its end.</summary>
    public abstract bool GoOn(float volume);

    public abstract void Dispose();
}

/// <summary>A short sound. Any number of voices share its samples.</summary>
internal sealed class KeptPlayback : Playback
{
    private readonly Raylib_cs.Sound _sound;
    private bool _started;

    public KeptPlayback(Raylib_cs.Sound kept) => _sound = Raylib.LoadSoundAlias(kept);

    public override bool GoOn(float volume)
    {
        Raylib.SetSoundVolume(_sound, volume);
        if (_started) return Raylib.IsSoundPlaying(_sound);
        Raylib.PlaySound(_sound);
        return _started = true;
    }

    public override void Dispose() => Raylib.UnloadSoundAlias(_sound);
}

/// <summary>A song or another long sound, decoded bit by bit.</summary>
internal sealed class StreamedPlayback : Playback
{
    private readonly Music _music;
    private GCHandle _data;
    private bool _started;

    public StreamedPlayback(GameFiles files, string file, bool loops)
    {
        // it is decoded while it plays, so it has to stay where it is
        var data = files.Read(file);
        _data = GCHandle.Alloc(data, GCHandleType.Pinned);
        _music = Raylib.LoadMusicStreamFromMemory(Speaker.FileType, data);
        if (!Raylib.IsMusicValid(_music)) throw new ContentException(file, "is missing or damaged");
        _music.Looping = loops;
    }

    public override bool GoOn(float volume)
    {
        Raylib.SetMusicVolume(_music, volume);
        if (!_started) Raylib.PlayMusicStream(_music);
        _started = true;
        Raylib.UpdateMusicStream(_music);
        return Raylib.IsMusicStreamPlaying(_music);
    }

    public override void Dispose()
    {
        Raylib.UnloadMusicStream(_music);
        _data.Free();
    }
}
