using Lumo.Game.Data;
using Lumo.Game.Loading;

namespace Lumo.Game.Tests.Core;

public class AudioTests : WorldTest
{
    public AudioTests()
    {
        HalyardSceneManager.CurrentScene = Scenes.Map;
        UserSettings.Instance.SetFxEnabled(true);
        UserSettings.Instance.SetMusicEnabled(true);
        UserSettings.Instance.CreateAudio(new AudioLibrary(name => name switch
        {
            "ClassicExplode4" or "ItemCrate1" => null,
            "ComboMerge" or "UiClick" => new Sound(name, name, 0.8f),
            "StingerEndGameOfferAccepted" => new Sound(name, name, 2),
            _ when name.StartsWith("ClassicExplode") && name[^1] > '4' => null,
            _ when name.StartsWith("Musics/") => new Sound(name, name, 60),
            "StingerLevelComplete" => new Sound(name, name, 3),
            "StingerLevelCompleteLoop" => new Sound(name, name, 20),
            "StingerEndGameOfferAcceptedLoop" or "StingerLogoLoop" => null,
            "ItemSpecialBomb" => new Sound(name, name, 2, 3, Loud: 1),
            _ => new Sound(name, name, 0.1f),
        }));
    }

    private Voice[] Voices => [.. World.Voices.Playing.ToArray().Where(static voice => voice.Heard >= 0)];

    private string[] Playing => [.. Voices.Select(static voice => voice.Sound.Name)];

    private string[] Effects => [.. Playing.Where(static name => !name.StartsWith("Musics/"))];

    [Fact]
    public void A_kind_sounds_as_often_as_its_mode_allows()
    {
        for (var i = 0; i < 10; i++) AudioManager.Play(AudioTag.UiClose);
        Step();
        Assert.Single(Effects);
        for (var i = 0; i < 3; i++) AudioManager.Play(AudioTag.UiClose, PlayMode.Multiple);
        Step();
        Assert.Equal(4, Effects.Length);
        Seconds(0.2);
        AudioManager.Play(AudioTag.UiClick, PlayMode.Single);
        Seconds(0.5);
        AudioManager.Play(AudioTag.UiClick, PlayMode.Single);
        Step();
        Assert.Single(Effects);
        Seconds(0.4);
        AudioManager.Play(AudioTag.UiClick, PlayMode.Single);
        Step();
        Assert.Single(Effects);
    }

    [Fact]
    public void Plain_cubes_take_turns_and_keep_quiet_under_greater_sounds()
    {
        var heard = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            AudioManager.Play(AudioTag.ClassicExplode);
            Step();
            heard.Add(Effects[^1]);
        }
        Assert.Equal(["ClassicExplode1", "ClassicExplode2", "ClassicExplode3", "ClassicExplode1"], heard);

        AudioManager.Play(AudioTag.ComboMerge);
        Seconds(0.5);
        AudioManager.Play(AudioTag.ClassicExplode);
        Step();
        Assert.Equal(["ComboMerge"], Effects);
        Seconds(0.5);
        AudioManager.Play(AudioTag.ClassicExplode);
        Step();
        Assert.Single(Effects);

        // they are heard over the tail of a blast
        AudioManager.Play(AudioTag.ItemSpecialBomb);
        Seconds(0.9);
        AudioManager.Play(AudioTag.ClassicExplode);
        Step();
        Assert.Equal(["ItemSpecialBomb"], Effects);
        Seconds(0.2);
        AudioManager.Play(AudioTag.ClassicExplode);
        Step();
        Assert.Equal(2, Effects.Length);
    }

    [Fact]
    public void Quick_rows_go_from_note_to_note_and_a_pause_begins_them_anew()
    {
        Assert.Equal([0, 2, 4, 7, 9, 12], Row(AudioTag.ItemSpecialDiscoRay, 6, 0.1));
        Seconds(1);
        Assert.Equal([0, 0, 0], Row(AudioTag.ItemSpecialDiscoRay, 3, 0.5));
        Seconds(1);
        Assert.Equal([24, 14, 16, 19, 21, 24, 14], Row(AudioTag.ItemSpecialDiscoRay, 17, 0.05)[^7..]);
        Assert.Equal(4, Row(AudioTag.CoconutTransform, 4, 0.07).Distinct().Count());
        Assert.Equal(4, Row(AudioTag.CoconutExplode, 4, 1).Distinct().Count());
        Assert.Equal([0, 0], Row(AudioTag.UiClick, 2, 0.1));

        int[] Row(AudioTag tag, int count, double seconds) => [.. Enumerable.Range(0, count).Select(_ =>
        {
            AudioManager.Play(tag, PlayMode.Multiple);
            Step();
            var pitch = Voices[^1].Pitch;
            Seconds(seconds);
            return (int)MathF.Round(12 * MathF.Log2(pitch));
        })];
    }

    /// <summary>Four at full loudness would be four times as much as one, and the loudest would no longer stand out.</summary>
    [Fact]
    public void Sounds_that_start_together_share_their_loudness()
    {
        AudioManager.Play(AudioTag.UiClick);
        Step();
        Assert.Equal(1, Voices[^1].Volume);
        Seconds(1);
        foreach (var tag in (AudioTag[])[AudioTag.UiClick, AudioTag.UiClose, AudioTag.UiLifeFill, AudioTag.UiGoalComplete]) AudioManager.Play(tag);
        Step();
        Assert.All(Voices[^4..], static voice => Assert.InRange(voice.Volume, 0.5f, 0.65f));
        Seconds(1);
        AudioManager.Play(AudioTag.ItemSpecialBomb);
        AudioManager.Play(AudioTag.UiClose);
        Step();
        Assert.All(Voices[^2..], static voice => Assert.InRange(voice.Volume, 0.8f, 0.9f));
    }

    /// <summary>The stars are counted, and the map comes up: music goes on all the time.</summary>
    [Fact]
    public void A_phrase_leads_into_quiet_music_until_the_next_song()
    {
        AudioManager.PlayStinger(Stingers.StingerLevelComplete);
        Seconds(2.5);
        Assert.Equal(["StingerLevelComplete"], Playing);
        Seconds(30);
        Assert.Equal(["StingerLevelCompleteLoop"], Playing);
        AudioManager.StopSong();
        Seconds(3);
        Assert.Equal(["StingerLevelCompleteLoop"], Playing);
        AudioManager.PlaySong();
        Seconds(0.5);
        Assert.Equal(["Musics/map1"], Playing);
        AudioManager.StopSong();
        Seconds(4);
        Assert.Empty(Playing);

        UserSettings.Instance.SetMusicEnabled(false);
        AudioManager.PlayStinger(Stingers.StingerLevelComplete);
        Seconds(2.5);
        Assert.Equal(["StingerLevelComplete"], Playing);
        Seconds(1);
        Assert.Empty(Playing);
    }

    [Fact]
    public void A_channel_that_rests_goes_on_where_it_was()
    {
        var channel = new USoundChannel();
        channel.Object.Enter();
        channel.Play(new Sound("Phrase", "", 1), null);
        Seconds(0.5);
        channel.Pause();
        Seconds(5);
        Assert.Equal((USoundChannelMode.Paused, true), (channel.Mode, channel.IsPlaying));
        channel.Resume();
        Seconds(0.4);
        Assert.Equal(USoundChannelMode.Playing, channel.Mode);
        Seconds(0.2);
        Assert.Equal(USoundChannelMode.Idle, channel.Mode);
    }

    [Fact]
    public void A_phrase_interrupts_the_song_and_brings_it_back()
    {
        Step();
        Assert.Equal(["Musics/map1"], Playing);
        AudioManager.PlayStinger(Stingers.StingerEndGameOfferAccepted, shouldPlaySong: true);
        Seconds(0.5);
        Assert.Equal(["StingerEndGameOfferAccepted"], Playing);
        Seconds(1.7);
        Assert.Equal(["Musics/map1"], Playing);

        UserSettings.Instance.SetMusicEnabled(false);
        Seconds(0.5);
        Assert.Empty(Playing);
        UserSettings.Instance.SetFxEnabled(false);
        AudioManager.Play(AudioTag.UiClick);
        UserSettings.Instance.SetMusicEnabled(true);
        AudioManager.PlayStinger(Stingers.StingerLogo);
        Step();
        Assert.Equal(["Musics/map1"], Playing);
    }

    [Fact]
    public void Levels_take_turns_with_three_songs()
    {
        HalyardSceneManager.CurrentScene = Scenes.GamePlay;
        var heard = new List<string>();
        for (var level = 0; level < 4; level++)
        {
            AudioManager.IncreaseSongCounter();
            AudioManager.PlaySong();
            Seconds(0.5);
            heard.AddRange(Playing);
        }
        Assert.Equal(["Musics/gameplay2_wolf", "Musics/gameplay1", "Musics/gameplay3_mus", "Musics/gameplay2_wolf"], heard);
    }

    [Fact]
    public void Every_sound_that_is_played_by_its_tag_alone_exists()
    {
        var library = new AudioLibrary(Sounds.ByName.GetValueOrDefault);
        // the others have several sounds, which the code names one by one
        var tags = Enum.GetValues<AudioTag>().Except([AudioTag.None, AudioTag.ItemBalloon, AudioTag.ItemBubble, AudioTag.ItemPotionTranform, AudioTag.ItemSpecialCreate]);
        Assert.All(tags, tag => Assert.NotNull(library.Next(tag)));
        Assert.All(Enum.GetValues<Stingers>(), stinger => Assert.NotNull(library.Stinger(stinger)));
        Assert.NotNull(library.Song("map1"));
        Assert.All((Stingers[])[Stingers.StingerLogo, Stingers.StingerLevelComplete, Stingers.StingerLevelFailed, Stingers.StingerEndGameOfferIntro],
            stinger => Assert.NotNull(library.After(stinger)));
    }
}
