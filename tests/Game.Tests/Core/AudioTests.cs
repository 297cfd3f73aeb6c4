using Lumo.Game.Core.Audio;
using Lumo.Game.Scenes;

namespace Lumo.Game.Tests.Core;

public class AudioTests : WorldTest
{
    public AudioTests()
    {
        HalyardSceneManager.CurrentScene = Scenes.Scenes.Map;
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

    [Fact]
    public void A_kind_sounds_as_often_as_its_mode_allows()
    {
        for (var i = 0; i < 10; i++) AudioManager.Play(AudioTag.UiClose);
        Step();
        Assert.Single(Playing);
        for (var i = 0; i < 3; i++) AudioManager.Play(AudioTag.UiClose, PlayMode.Multiple);
        Step();
        Assert.Equal(4, Playing.Length);
        Seconds(0.2);
        AudioManager.Play(AudioTag.UiClick, PlayMode.Single);
        Seconds(0.5);
        AudioManager.Play(AudioTag.UiClick, PlayMode.Single);
        Step();
        Assert.Single(Playing);
        Seconds(0.4);
        AudioManager.Play(AudioTag.UiClick, PlayMode.Single);
        Step();
        Assert.Single(Playing);
    }

    [Fact]
    public void Plain_cubes_take_turns_and_keep_quiet_under_greater_sounds()
    {
        var heard = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            AudioManager.Play(AudioTag.ClassicExplode);
            Step();
            heard.Add(Playing[^1]);
        }
        Assert.Equal(["ClassicExplode1", "ClassicExplode2", "ClassicExplode3", "ClassicExplode1"], heard);

        AudioManager.Play(AudioTag.ComboMerge);
        Seconds(0.5);
        AudioManager.Play(AudioTag.ClassicExplode);
        Step();
        Assert.Equal(["ComboMerge"], Playing);
        Seconds(0.5);
        AudioManager.Play(AudioTag.ClassicExplode);
        Step();
        Assert.Single(Playing);
    }

    [Fact]
    public void A_phrase_interrupts_the_song_and_brings_it_back()
    {
        AudioManager.PlaySong();
        Step();
        Assert.Equal(["Musics/map1"], Playing);
        AudioManager.PlayStinger(Stingers.StingerEndGameOfferAccepted, shouldPlaySong: true);
        Seconds(0.5);
        Assert.Equal(["StingerEndGameOfferAccepted"], Playing);
        Seconds(1.7);
        Assert.Equal(["Musics/map1"], Playing);

        AudioManager.MusicEnabled = false;
        Seconds(0.5);
        Assert.Empty(Playing);
        AudioManager.FxEnabled = false;
        AudioManager.Play(AudioTag.UiClick);
        AudioManager.MusicEnabled = true;
        AudioManager.PlayStinger(Stingers.StingerLogo);
        Step();
        Assert.Equal(["Musics/map1"], Playing);
    }
}
