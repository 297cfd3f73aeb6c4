using Lumo.Game.Data;
using Lumo.Game.Scenes;

namespace Lumo.Game.Core.Audio;

/// <summary>
/// Plays effects by their tag, and one song. Effects are gathered and start together at the end of the frame; the
/// burst of plain cubes keeps quiet while a greater sound is to be heard. Short phrases can interrupt the song.
/// </summary>
public sealed class AudioManager : Component, ILateUpdated
{
    /// <summary>Seconds in which a song fades, and in which it makes room for a phrase.</summary>
    private const float SongFade = 0.4f, FastFade = 0.24f;

    private static readonly WorldValue<AudioManager?> _audioManager = new();
    private static readonly IReadOnlyList<string> GameplaySongs = ["gameplay2_wolf", "gameplay1", "gameplay3_mus"];
    private const string MapSong = "map1";

    private readonly AudioSource _music;
    private readonly AudioSource _effects;
    private readonly Dictionary<AudioTag, (float Time, int Frame)> _lastPlays = [];
    private readonly List<(Sound Clip, AudioSource? Source, AudioTag Tag, float Volume)> _queue = [];
    private readonly AudioLibrary _library;
    private Task? _afterStinger;
    private Tween? _fade;
    private float _muteUntil;
    private int _songCounter = -1;
    private bool _fxEnabled = UserSettings.Instance.IsFxEnabled(), _musicEnabled = UserSettings.Instance.IsMusicEnabled();

    private AudioManager(AudioSource music, AudioSource effects, AudioLibrary library)
    {
        _music = music;
        _effects = effects;
        _library = library;
    }

    private static AudioManager? Instance => _audioManager.Value.OrNull();

    /// <summary>After the buttons, so that a click is heard in its own frame.</summary>
    public int LateUpdateOrder => 100;

    public static bool FxEnabled
    {
        get => Instance is { _fxEnabled: true };
        set
        {
            if (Instance is { } manager) manager._fxEnabled = value;
        }
    }

    /// <summary>Setting it starts or stops the song of the scene.</summary>
    public static bool MusicEnabled
    {
        get => Instance is { _musicEnabled: true };
        set
        {
            if (Instance is not { } manager) return;
            manager._musicEnabled = value;
            PlaySong();
        }
    }

    /// <summary>Makes the manager that serves from now on, in every scene, and starts the scene's song if the player wants music.</summary>
    public static AudioManager Create() => Create(new AudioLibrary(Sounds.ByName.GetValueOrDefault));

    public static AudioManager Create(AudioLibrary library)
    {
        if (Instance is { } old) old.Object.Destroy();
        AudioSource music = new() { Loop = true }, effects = new();
        var manager = new AudioManager(music, effects, library);
        var made = new SceneObject("AudioManager") { manager, new SceneObject("Music") { music }, new SceneObject("Effects") { effects } };
        made.Enter().KeepAcrossScenes();
        PlaySong();
        return manager;
    }

    protected override void OnWake() => _audioManager.Value = this;

    // ---- effects

    public static void Play(AudioTag tag, PlayMode mode = PlayMode.Frame, AudioSource? audioSource = null, float volume = 1) =>
        Instance?.Request(tag, null, mode, audioSource, volume);

    public static void PlayAudioProps(AudioProps audioProps, PlayMode mode = PlayMode.Frame, AudioSource? audioSource = null, float volume = 1) =>
        Instance?.Request(audioProps.AudioTag, audioProps.AudioClip, mode, audioSource, volume);

    public static void PlayAudioPropsLater(float latencyInSeconds, AudioProps audioProps, PlayMode mode = PlayMode.Frame,
        AudioSource? audioSource = null, float volume = 1) =>
        new Sequence().CallAt(latencyInSeconds, () => PlayAudioProps(audioProps, mode, audioSource, volume));

    /// <summary>Plays a clip at once.</summary>
    public static void PlayShort(Sound clip, AudioSource? audioSource = null, float volume = 1)
    {
        if (Instance is { } manager) (audioSource ?? manager._effects).PlayOnce(clip, volume);
    }

    /// <summary>Takes this frame's requests of a kind back.</summary>
    public static void FilterQueue(AudioTag tag) => Instance?._queue.RemoveAll(request => request.Tag == tag);

    /// <summary>Cuts every effect that is to be heard.</summary>
    public static void ForceStopAll() => Instance?._effects.StopSingles();

    /// <summary>Whether a sound keeps the bursts of plain cubes quiet.</summary>
    public static bool IsBlocking(AudioTag tag) => tag
        is (>= AudioTag.ComboBombBomb and <= AudioTag.ComboRocketRocket)
        or AudioTag.EasterEggExplode or AudioTag.EasterEggTransform
        or AudioTag.ItemBalloon or AudioTag.ItemBalloonGenerator1
        or (>= AudioTag.ItemBubble and <= AudioTag.ItemCrate23)
        or (>= AudioTag.ItemFish and <= AudioTag.ItemGiantPinata_3)
        or (>= AudioTag.ItemLightbulb1 and <= AudioTag.ItemMagichat)
        or (>= AudioTag.ItemSpecialBomb and <= AudioTag.ItemWaterMelon2);

    public void LateUpdate()
    {
        if (_queue.Count == 0) return;
        foreach (var (clip, source, tag, volume) in _queue)
            if (tag != AudioTag.ClassicExplode || _muteUntil < Time.Seconds)
                (source ?? _effects).PlayOnce(clip, volume);
        _queue.Clear();
    }

    private void Request(AudioTag tag, Sound? clip, PlayMode mode, AudioSource? source, float volume)
    {
        if (!_fxEnabled || !Working) return;
        var known = _lastPlays.TryGetValue(tag, out var last);
        if (mode == PlayMode.Frame && known && last.Frame == Time.Frame) return;
        clip ??= _library.Next(tag);
        if (clip == null) return;
        if (mode == PlayMode.Single && known && clip.Seconds > Time.Seconds - last.Time) return;
        _lastPlays[tag] = (Time.Seconds, Time.Frame);
        if (IsBlocking(tag)) _muteUntil = Time.Seconds + clip.Seconds;
        _queue.Add((clip, source, tag, volume));
    }

    // ---- the song

    /// <summary>Turns to the next of the songs that levels are played to.</summary>
    public static void IncreaseSongCounter()
    {
        if (Instance is { } manager) manager._songCounter = (manager._songCounter + 1) % GameplaySongs.Count;
    }

    /// <summary>Starts the song of the current scene from its beginning.</summary>
    public static void PlaySong()
    {
        KillStingerWaiter();
        if (Instance is not { } manager) return;
        if (!manager._musicEnabled) StopSong();
        else if (HalyardSceneManager.CurrentScene == Scenes.Scenes.Map) PlaySongWithName(MapSong);
        else if (HalyardSceneManager.CurrentScene == Scenes.Scenes.GamePlay)
            PlaySongWithName(GameplaySongs[Math.Max(0, manager._songCounter)]);
    }

    public static void PlaySongWithName(string name)
    {
        if (Instance is not { Working: true, _musicEnabled: true } manager) return;
        StopSong(() =>
        {
            manager._music.Clip = manager._library.Song(name);
            manager._music.Volume = 1;
            manager._music.Play();
        });
    }

    /// <summary>Fades the song out, then does something; at once when there is none.</summary>
    public static void StopSong(Action? afterStop = null, bool fastStop = false)
    {
        if (Instance is not { } manager)
        {
            afterStop?.Invoke();
            return;
        }
        var music = manager._music;
        // a fade that is replaced must not clear the song that comes after it
        manager._fade?.Kill();
        if (!music.IsPlaying) Clear();
        else manager._fade = Tweens.Number(() => music.Volume, volume => music.Volume = volume, 0, fastStop ? FastFade : SongFade).OnDone(Clear);

        void Clear()
        {
            music.Stop();
            music.Clip = null;
            afterStop?.Invoke();
        }
    }

    // ---- phrases

    /// <summary>Plays a phrase in place of the song, which can come back after it. With effects off the song goes on.</summary>
    public static void PlayStinger(Stingers stinger, bool shouldPlaySong = false)
    {
        KillStingerWaiter();
        if (Instance is not { Working: true, _fxEnabled: true } manager) return;
        StopSong(fastStop: true);
        if (manager._library.Stinger(stinger) is not { } clip) return;
        manager._effects.PlayOnce(clip);
        if (shouldPlaySong) manager._afterStinger = new Task(SongAfter(clip.Seconds));
    }

    public static void PlayStingerWithoutStopingSong(Stingers stinger)
    {
        if (Instance is { Working: true, _fxEnabled: true } manager && manager._library.Stinger(stinger) is { } clip)
            manager._effects.PlayOnce(clip);
    }

    /// <summary>Gives up the song that was to come back after a phrase.</summary>
    public static void KillStingerWaiter()
    {
        if (Instance is not { } manager) return;
        manager._afterStinger?.Stop();
        manager._afterStinger = null;
    }

    private static IEnumerator<Wait> SongAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.Frame;
        PlaySong();
    }
}
