using Lumo.Game.Data;
using Lumo.Game.Friends;
using Lumo.Game.Tests.Core.Net;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Friends;

public sealed class FriendPictureTests : SavedGameTest
{
    /// <summary>Broad and red, with blue ends that a circle in its middle doesn't reach.</summary>
    private static readonly byte[] _photo = PictureFile.Write(Paint(400, 200, static x => x is < 100 or >= 300));

    private readonly LocalServer _server = new(static (call, to) => LocalServer.Reply(to, "200 OK", call.IsHead ? [] : Content(call.Line), Content(call.Line).Length));

    [Fact]
    public void A_photo_becomes_round_and_is_fetched_once()
    {
        Game.Play(world =>
        {
            var pixels = Get(world, "pip")!.Texture.Pixels!;
            Assert.Equal((255, 0, 255), Pixel(pixels, 50, 50));
            Assert.Equal((255, 0, 255), Pixel(pixels, 1, 50));
            // exactly as far from the middle as the circle's edge
            Assert.Equal((0, 0, 0), Pixel(pixels, 0, 50));
            Assert.Equal((0, 0, 0), Pixel(pixels, 5, 5));
            Assert.Equal(2, _server.Calls.Length);
            Assert.False(DownloadManager.Instance.HasDownloaded("FB_pip"));
        });
        Game.Play(world =>
        {
            Assert.NotNull(Get(world, "pip"));
            Assert.Equal(2, _server.Calls.Length);
            FacebookImageCache.ClearCache();
            FacebookImageUtils.ClearFacebookImages();
            Assert.NotNull(Get(world, "pip"));
            Assert.Equal(4, _server.Calls.Length);
        });
    }

    [Theory]
    [InlineData("../pip", "photo")]
    [InlineData("a/b", "photo")]
    [InlineData("pip", "noise")]
    public void What_is_no_picture_and_what_would_leave_its_folder_is_nobody(string id, string file) => Game.Play(world =>
    {
        Assert.Null(Get(world, id, file));
        Assert.False(File.Exists(Path.Combine(Game.Folder, "pip.png")));
    });

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    private static byte[] Content(string line) => line.Contains("photo", StringComparison.Ordinal) ? _photo : [1, 2, 3];

    private Picture? Get(World world, string id, string file = "photo")
    {
        var (answers, picture) = (0, (Picture?)null);
        FacebookImageCache.GetUserImage(new FacebookFriend(id, "Pip", _server.Address + file), got => (answers, picture) = (answers + 1, got));
        NetTest.StepUntil(world, () => answers > 0);
        world.Step();
        Assert.Equal(1, answers);
        return picture;
    }

    private static Texture Paint(int width, int height, Func<int, bool> isBlue)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++) (pixels[4 * i + (isBlue(i % width) ? 2 : 0)], pixels[4 * i + 3]) = (255, 255);
        return new Texture(pixels, width, height);
    }

    private static (int Red, int Blue, int Alpha) Pixel(byte[] pixels, int x, int y) => (pixels[(y * 100 + x) * 4], pixels[(y * 100 + x) * 4 + 2], pixels[(y * 100 + x) * 4 + 3]);
}
