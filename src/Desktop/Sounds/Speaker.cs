using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>Plays the voices of a world. On a machine without a sound device it stays silent.</summary>
internal sealed unsafe partial class Speaker : IDisposable
{
    /// <summary>Files are read here and handed over: raylib can't open paths with foreign letters on Windows.</summary>
    public const string FileType = ".ogg";

    /// <summary>In seconds. Longer sounds are decoded while they play, so that the game never waits for them.</summary>
    private const float LongestKept = 2;

    /// <summary>Decoded ahead: enough for a third of a second in which the game is too busy to go on.</summary>
    private const int FramesAhead = 16384;

    private readonly GameFiles _files;
    private readonly bool _works;
    private readonly Dictionary<Engine.Sound, Raylib_cs.Sound> _kept = [];
    private readonly Dictionary<Voice, Playback> _playing = [];

    public Speaker(GameFiles files)
    {
        _files = files;
        if (OperatingSystem.IsLinux()) SilenceAlsa(&Ignore);
        Raylib.InitAudioDevice();
        _works = Raylib.IsAudioDeviceReady();
        Raylib.SetAudioStreamBufferSizeDefault(FramesAhead);
    }

    /// <summary>Silences everything while the player is away.</summary>
    public bool IsMuted
    {
        set
        {
            if (_works) Raylib.SetMasterVolume(value ? 0 : 1);
        }
    }

    /// <summary>Starts new voices and follows those that play. To be called in every frame.</summary>
    public void Play(ReadOnlySpan<Voice> voices)
    {
        if (!_works) return;
        foreach (var voice in voices)
            if (!voice.Stopped && !_playing.ContainsKey(voice))
                _playing[voice] = Start(voice);
        foreach (var (voice, playback) in _playing)
        {
            if (!voice.Stopped && playback.GoOn(voice.Volume)) continue;
            playback.Dispose();
            _playing.Remove(voice);
        }
    }

    public void Dispose()
    {
        if (!_works) return;
        foreach (var playback in _playing.Values) playback.Dispose();
        foreach (var sound in _kept.Values) Raylib.UnloadSound(sound);
        Raylib.CloseAudioDevice();
    }

    private Playback Start(Voice voice)
    {
        var sound = voice.Sound;
        if (voice.Loop || sound.Seconds > LongestKept) return new StreamedPlayback(_files, sound.File, voice.Loop);
        if (!_kept.TryGetValue(sound, out var kept))
        {
            var wave = Raylib.LoadWaveFromMemory(FileType, _files.Read(sound.File));
            kept = Raylib.LoadSoundFromWave(wave);
            Raylib.UnloadWave(wave);
            if (!Raylib.IsSoundValid(kept)) throw new ContentException(sound.File, "is missing or damaged");
            _kept[sound] = kept;
        }
        return new KeptPlayback(kept);
    }

    /// <summary>Where there is no sound device, the system's library would fill the console with complaints.</summary>
    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SilenceAlsa(delegate* unmanaged[Cdecl]<void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
