namespace Lumo.Game.Tests.Core;

public class LocalizationTests
{
    [Theory]
    [InlineData("en-GB", 0, ELanguageID.ENGLISH)]
    [InlineData("fr", 4, ELanguageID.ENGLISH)]
    [InlineData("zh", 0, ELanguageID.CHINESE_SIMPLIFIED)]
    [InlineData("zh-Hans-HK", 0, ELanguageID.CHINESE_SIMPLIFIED)]
    [InlineData("zh-Hant", 0, ELanguageID.CHINESE_COMPLEX)]
    [InlineData("zh_TW.UTF-8", 0, ELanguageID.CHINESE_COMPLEX)]
    [InlineData("zh-Hant", 1, ELanguageID.ENGLISH)]
    public void The_first_language_is_the_device_s_until_the_player_has_chosen(string device, int chosen, ELanguageID expected)
    {
        using var world = new World(new WorldOptions { Language = device });
        using var _ = world.Bind();
        world.Preferences.Set("SelectedLanguage", chosen);
        Assert.Equal(expected, BelmoradLocalizationManager.SelectedLanguage);
        Assert.Equal(expected.ToString(), Localization.CurrentLanguage);
    }

    [Fact]
    public void Labels_follow_the_language_and_lost_texts_show_their_id()
    {
        var lines = new List<string>();
        using var world = new World(new WorldOptions { Log = lines.Add });
        using var _ = world.Bind();
        var label = new Text();
        var thing = new SceneObject { label, new FastLocalize(Term.Play) }.Enter();
        Assert.Equal("Play", label.Words);

        Localization.ChangeLanguage(ELanguageID.CHINESE_SIMPLIFIED);
        Assert.Equal("开始", label.Words);
        Assert.Equal(2, world.Preferences.GetInt("SelectedLanguage"));
        Assert.Equal("第7关", Localization.Get(Term.Level, 7));

        thing.DestroyNow();
        Localization.ChangeLanguage(ELanguageID.CHINESE_COMPLEX);
        Assert.Equal("开始", label.Words);

        Assert.Equal("LostKey:Nowhere", Localization.Get("Nowhere"));
        Assert.Equal("LostKey:", Localization.Get(""));
        Assert.Equal(["缺少id:Nowhere"], lines);
    }

    [Fact]
    public void The_domestic_edition_speaks_simplified_Chinese()
    {
        using var world = new World(new WorldOptions { Log = _ => { } });
        using var _ = world.Bind();
        world.Preferences.Set("SelectedLanguage", 1);
        GameVersionManager.GameVersion = GameVersionType.DomesticAndroid;
        Assert.Equal("开始", Localization.Get(Term.Play));
    }
}
