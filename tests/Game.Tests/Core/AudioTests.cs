using Lumo.Game.Core.Audio;
using Lumo.Game.Data;
using Lumo.Game.Scenes;

namespace Lumo.Game.Tests.Core;

public class AudioTests : WorldTest
{
    public AudioTests()
    {
        HalyardSceneManager.CurrentScene = Scenes.Scenes.Map;
        UserSettings.Instance.SetFxEnabled(true);
        UserSettings.Instance.SetMusicEnabled(true);
        AudioManager.Create(new AudioLibrary(name => name switch
        {
            "ClassicExplode4" or "ItemCrate1" => null,
            "ComboMerge" or "UiClick" => new Sound(name, name, 0.8f),
            "StingerEndGameOfferAccepted" => new Sound(name, name, 2),
            _ when name.StartsWith("ClassicExplode") && name[^1] > '4' => null,
            _ when name.StartsWith("Musics/") => new Sound(name, name, 60),
            _ => new Sound(name, name, 0.1f),
        }));
    }

    private string[] Playing => [.. World.Voices.Playing.ToArray().Select(voice => voice.Sound.Name)];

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
        HalyardSceneManager.CurrentScene = Scenes.Scenes.GamePlay;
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
        var tags = Enum.GetValues<AudioTag>().Except([AudioTag.None, AudioTag.ItemBalloon, AudioTag.ItemBubble, AudioTag.ItemPotionTranform]);
        Assert.All(tags, tag => Assert.NotNull(library.Next(tag)));
        Assert.All(Enum.GetValues<Stingers>(), stinger => Assert.NotNull(library.Stinger(stinger)));
        Assert.NotNull(library.Song("map1"));
    }
}
