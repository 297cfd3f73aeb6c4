using Lumo.Game.Advertisements;
using Lumo.Game.Tests.Core.Net;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Advertisements;

/// <summary>Other games that a provider would like to tell of.</summary>
public sealed class PromotionTests : SavedGameTest
{
    private static readonly byte[] _icon = PictureFile.Write(new Texture(new byte[4 * 6], 2, 3));

    private readonly LocalServer _server = new(static (call, to) => LocalServer.Reply(to, "200 OK", call.IsHead ? [] : _icon, _icon.Length));

    [Theory]
    [InlineData("", null)]
    [InlineData("sorry", null)]
    [InlineData("{}", null)]
    [InlineData("[{ \"id\": 7, \"title\": \"half an emoji \\ud83d\" }]", null)]
    [InlineData("[7, { \"id\": \"seven\" }, { \"title\": \"Nameless\" }]", null)]
    [InlineData("[{ \"id\": \"7\", \"title\": \"Bear\", \"screen\": 1 }]", "7 Bear True no picture")]
    [InlineData("[{ \"id\": 7, \"icon\": \"ADDRESS\" }, { \"id\": 8 }]", "7  False 2x3")]
    public void The_first_one_that_can_be_read_is_shown_with_its_picture(string data, string? shown) => Game.Play(world =>
    {
        var provider = new Provider(data.Replace("ADDRESS", _server.Address + "icon", StringComparison.Ordinal));
        var (answers, told) = (0, (string?)null);
        new ADControl(provider).GetGamePromotionData(3, (game, icon) =>
        {
            answers++;
            if (game == null) return;
            told = $"{game.Id} {game.Title} {game.IsHorizontal} {(icon == null ? "no picture" : $"{icon.Texture.Width}x{icon.Texture.Height}")}";
            ADControl.ClickGamePromotionAD(game, 3);
        });
        NetTest.StepUntil(world, () => answers > 0);
        Assert.Equal((1, shown), (answers, told));
        Assert.Equal(shown == null ? [] : ["clicked 7 3", "seen 7 3"], provider.Told);
    });

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    private sealed class Provider(string promotions) : IPush
    {
        public List<string> Told { get; } = [];
        public void ShowAdAndVideo(int position, Answer<AdPlayResultCode> ended) { }
        public void ShowBanner(int position, Answer<bool> shown) { }
        public void HideBanner() { }
        public int GetBannerHeight() => 0;
        public string GetGamePromotionData(int position) => promotions;
        public void SendGamePromotionLog(int position, int id) => Told.Add($"seen {id} {position}");
        public void CallPushEvent(int id, int position) => Told.Add($"clicked {id} {position}");
    }
}
