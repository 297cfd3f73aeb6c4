using Lumo.Game.BadWords;
using Lumo.Game.Core.Net;
using Lumo.Game.Tests.Backend;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Social;

public class BadWordTests : SavedGameTest
{
    private const string Lists = """
        {
          "en": { "justWord": ["fool", "ass(", "ass)+"], "wholeSentence": ["nastything"], "regex": ["(", " bad$", "^ (?=a)(a+)+b"], "whitelist": ["foolscap"] },
          "dflt": { "justWord": ["everywhere"], "whitelist": ["nastythings"] }
        }
        """;

    [Theory]
    [InlineData("Fool", "en", false, "**** ")]
    [InlineData("F_o-0.l!", "en", false, "F_o-0.l! ")]
    [InlineData("fools rush", "EN", false, "fools rush ")]
    [InlineData("foolish", "en", true, "foolish ")]
    [InlineData("foolscap", "en", true, "foolscap ")]
    [InlineData("foolsca p fool", "en", true, "foolsca p **** ")]
    [InlineData("a na sty thing", "en", false, "a na sty thing ")]
    [InlineData("nastything7 is", "en", false, "**********7 is ")]
    [InlineData("nastythings", "en", false, "nastythings ")]
    [InlineData("everywhere", "ja", false, "********** ")]
    [InlineData("fool", "ru", true, "fool ")]
    [InlineData("fool everywhere", "zh-Hans", true, "fool everywhere ")]
    [InlineData("aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaac", "en", true, "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaac ")]
    public void Words_are_found_in_disguise_and_hidden_as_they_are_written(string text, string language, bool isValid, string shown) => Game.Play(() =>
    {
        Assert.True(BadWordFilter.GetFilter().LoadData(Lists));
        Assert.False(BadWordFilter.GetFilter().LoadData("""{ "en": { "justWord": "fool" } }"""));
        Assert.Equal((isValid, shown), (BadWordFilter.GetFilter().IsWordValid(text, language), BadWordFilter.GetFilter().ReplaceWordsWithCharacters(text, language)));
    });

    [Fact]
    public void The_game_brings_lists_for_its_languages_along() => Game.Play(() =>
    {
        BadWordController.Init();
        Assert.Equal(20, BadWordController.CurrentVersion);
        Assert.Equal([true, true, false, false, false],
            new[] { "Pip the Great", "小灯笼", "1di0t", "你这个笨蛋", "去 死" }.Select(static text => BadWordFilter.GetFilter().IsWordValid(text, "en")));
    });

    [Fact]
    public void Newer_lists_are_kept_and_useless_ones_never_take_their_place()
    {
        using var peer = new Peer();
        Assert.Equal((30, false), Start(30, """{ "en": { "justWord": ["newest"] } }"""));
        Assert.Equal((30, false), Start(31, "useless"));
        Assert.Equal((30, false), Start(29, "{}"));
        File.WriteAllText(Path.Combine(Game.Folder, "badwords.dat"), "damaged");
        Assert.Equal((20, true), Start(20, ""));

        (int Version, bool IsValid) Start(int version, string lists) => Game.Play(world =>
        {
            peer.Words = (version, lists);
            ServiceAddresses.Current = new ServiceAddresses { Backend = peer.Address };
            HttpConnections.Instance.TimeoutFactor = 20;
            BadWordController.Init();
            for (; HttpConnections.Instance.Open > 0; Thread.Sleep(1)) world.Step();
            return (BadWordController.CurrentVersion, BadWordFilter.GetFilter().IsWordValid("newest", "en"));
        });
    }
}
