using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>Plays what the mixer gives, on a thread of its own. On a machine without a sound device it stays silent.</summary>
internal sealed unsafe partial class Speaker : IDisposable
{
    private const string Alsa = "libasound.so.2";

    /// <summary>Given to the device at a time, and as many wait: a sound is heard within a twentieth of a second.</summary>
    private const int Portion = 1024;

    private readonly Mixer? _mixer;
    private readonly Thread? _thread;
    private volatile bool _ends, _rests;
    private bool _isSilent = true;
    private volatile ContentException? _fault;

    public Speaker(World world)
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Alsa, out _)) SilenceAlsa(&Ignore);
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        _mixer = new Mixer(world, waits: false);
        _thread = new Thread(() => Play(_mixer)) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.Highest };
        _thread.Start();
    }

    /// <summary>Holds everything while the player is away.</summary>
    public bool Rests
    {
        set => _rests = value;
    }

    /// <summary>Throws if a sound could not be played because its file is at fault.</summary>
    public void Check()
    {
        if (_fault != null) throw _fault;
    }

    public void Dispose()
    {
        if (_mixer == null) return;
        // what still sounds fades, and reaches the device
        _rests = true;
        Thread.Sleep(4000 * Portion / Mixer.Rate);
        _ends = true;
        _thread!.Join();
        _mixer.Dispose();
        Raylib.CloseAudioDevice();
    }

    private void Play(Mixer mixer)
    {
        Raylib.SetAudioStreamBufferSizeDefault(Portion);
        var stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.PlayAudioStream(stream);
        var samples = new float[2 * Portion];
        while (!_ends)
        {
            if (!Raylib.IsAudioStreamProcessed(stream))
            {
                Thread.Sleep(1);
                continue;
            }
            Fill(samples, mixer);
            fixed (float* data = samples) Raylib.UpdateAudioStream(stream, data, Portion);
        }
        Raylib.UnloadAudioStream(stream);
    }

    private void Fill(float[] samples, Mixer mixer)
    {
        try
        {
            var rests = _rests;
            if (_fault != null || rests && _isSilent) Array.Clear(samples);
            else mixer.Mix(samples);
            if (rests != _isSilent) Glide(samples, up: _isSilent);
            _isSilent = rests;
        }
        catch (ContentException fault)
        {
            _fault = fault;
        }
    }

    /// <summary>Lets a portion begin or end in silence, so that nothing clicks.</summary>
    private static void Glide(float[] samples, bool up)
    {
        for (var i = 0; i < samples.Length; i++) samples[i] *= (float)(up ? i : samples.Length - i) / samples.Length;
    }

    /// <summary>Where there is no sound device, the system's library would fill the console with complaints.</summary>
    [LibraryImport(Alsa, EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SilenceAlsa(delegate* unmanaged[Cdecl]<void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
