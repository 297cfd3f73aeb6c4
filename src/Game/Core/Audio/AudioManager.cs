namespace Lumo.Game.Core.Audio;

/// <summary>
/// Plays effects by their tag, and music. Effects are gathered and start together at the end of the frame; the burst of
/// plain cubes keeps quiet while a greater sound is loud. Short phrases can interrupt the song.
/// </summary>
public sealed class AudioManager : Component, ILateUpdated
{
    /// <summary>Seconds in which a song fades for another one, in which it makes room for a phrase, and in which it is left behind with its scene.</summary>
    private const float SongFade = 0.4f, FastFade = 0.24f, LongFade = 3.6f;

    /// <summary>With a half, sounds together would be exactly as loud as the loudest of them. More things are a little louder.</summary>
    private const float Sharing = 0.4f;

    private static readonly WorldValue<AudioManager?> _audioManager = new();
    private static readonly WorldValue<string> _scene = new("");

    private readonly USoundChannel[] _channels;
    private readonly AudioSource _effects;
    private readonly Dictionary<AudioTag, (float Time, int Frame, int Others)> _lastPlays = [];
    private readonly List<(Sound Clip, AudioSource? Source, AudioTag Tag, float Volume, float Pitch)> _queue = [];
    private readonly AudioLibrary _library;
    private int _turn;
    private bool _phraseLasts;
    private float _muteUntil;
    private int _songCounter = -1;
    private bool _fxEnabled, _musicEnabled;

    private AudioManager(USoundChannel[] channels, AudioSource effects, AudioLibrary library) => (_channels, _effects, _library) = (channels, effects, library);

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

    /// <summary>The scene whose songs play. It is set before one is wanted.</summary>
    public static ref string Scene => ref _scene.Value;

    /// <summary>Makes the manager that serves from now on, in every scene, and starts the scene's song if the player wants music.</summary>
    public static AudioManager Create(AudioLibrary library, bool fxEnabled, bool musicEnabled)
    {
        if (Instance is { } old) old.Object.Destroy();
        USoundChannel[] channels = [new(), new()];
        var effects = new AudioSource();
        var manager = new AudioManager(channels, effects, library) { _fxEnabled = fxEnabled, _musicEnabled = musicEnabled };
        var made = new SceneObject("AudioManager") { manager, new SceneObject("Effects") { effects }, channels[0].Object, channels[1].Object };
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
        if (_muteUntil >= Time.Seconds) FilterQueue(AudioTag.ClassicExplode);
        var share = Share();
        foreach (var (clip, source, _, volume, pitch) in _queue) (source ?? _effects).PlayOnce(clip, volume * share, pitch);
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
        var follows = known && Time.Seconds - last.Time < Scale.LongestPause;
        var others = follows || known && Scale.TakesTurns(tag) ? last.Others + 1 : 0;
        _lastPlays[tag] = (Time.Seconds, Time.Frame, others);
        if (IsBlocking(tag)) _muteUntil = Time.Seconds + clip.Covers;
        _queue.Add((clip, source, tag, follows ? volume * Scale.Followers : volume, Scale.PitchAt(tag, others)));
    }

    /// <summary>The volume that keeps sounds that start together about as loud as the loudest of them alone.</summary>
    private float Share()
    {
        float loudest = 0, all = 0;
        foreach (var (clip, _, _, volume, _) in _queue)
        {
            var energy = volume * volume * MathF.Pow(10, clip.Level / 10);
            loudest = MathF.Max(loudest, energy);
            all += energy;
        }
        return all > 0 ? MathF.Pow(loudest / all, Sharing) : 1;
    }

    // ---- music

    private USoundChannel Channel => _channels[_turn];

    /// <summary>Turns to the next song of each scene.</summary>
    public static void IncreaseSongCounter()
    {
        if (Instance is { } manager) manager._songCounter++;
    }

    /// <summary>Starts the song of the current scene from its beginning.</summary>
    public static void PlaySong()
    {
        if (Instance is not { Working: true } manager) return;
        if (!manager._musicEnabled)
        {
            if (manager.Channel.Loop != null) manager.Channel.FadeOut(SongFade);
        }
        else if (manager.FindSong() is { } song) manager.Change(null, song, SongFade, SongFade * manager.Channel.Volume);
    }

    /// <summary>
    /// Lets the song fade slowly, so that it lasts until the next scene has its own. What a phrase has led into goes on until
    /// there is another song.
    /// </summary>
    public static void StopSong(bool fastStop = false)
    {
        if (Instance is { _phraseLasts: false } manager) manager.Channel.FadeOut(fastStop ? FastFade : LongFade);
    }

    /// <summary>
    /// Plays a phrase in place of the song. It leads back into the song, or into quiet music for as long as the moment lasts.
    /// With effects off the song goes on.
    /// </summary>
    public static void PlayStinger(Stingers stinger, bool shouldPlaySong = false)
    {
        if (Instance is not { Working: true, _fxEnabled: true } manager || manager._library.Stinger(stinger) is not { } clip) return;
        var next = !manager._musicEnabled ? null : shouldPlaySong ? manager.FindSong() : manager._library.After(stinger);
        manager.Change(clip, next, FastFade);
        manager._phraseLasts = !shouldPlaySong;
    }

    public static void PlayStingerWithoutStopingSong(Stingers stinger)
    {
        if (Instance is { Working: true, _fxEnabled: true } manager && manager._library.Stinger(stinger) is { } clip)
            manager._effects.PlayOnce(clip);
    }

    /// <summary>One channel fades while the other begins.</summary>
    private void Change(Sound? intro, Sound? loop, float fade, float delay = 0)
    {
        Channel.FadeOut(fade);
        _turn = 1 - _turn;
        Channel.Play(intro, loop, delay);
        _phraseLasts = false;
    }

    private Sound? FindSong()
    {
        var songs = UDataManager.Find<UDataSoundProp>("scene", Scene);
        if (songs.Count == 0) return null;
        var chosen = songs[Math.Max(0, _songCounter) % songs.Count];
        return _library.Song(chosen.Name) is { } song ? song with { Volume = chosen.Volume } : null;
    }
}
