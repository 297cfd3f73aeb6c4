using Lumo.Game.Data;
using Lumo.Game.Friends;
using Lumo.Game.Protocol;

namespace Lumo.Workbench;

/// <summary>For showcases: a network of friends who don't exist. Some of them have no picture.</summary>
/// <param name="count">How many there are.</param>
internal sealed class MadeUpFriends(int count) : IFriends
{
    private const string Player = "player";
    private const int Level = 128, OwnScore = 48250;

    /// <summary>What comes back when the player logs in or out, in this order. Nothing at all for none.</summary>
    public IReadOnlyList<bool> Answers { get; init; } = [true];

    private List<FacebookFriend> Friends { get; } =
    [
        .. Enumerable.Range(0, count).Select(static i => new FacebookFriend(i.ToString(), MadeUpEvents.Names[i % MadeUpEvents.Names.Length], "")),
    ];

    public bool Exists => true;

    /// <summary>Logs the player in among them, with what all of them have reached in one level.</summary>
    public void Begin()
    {
        Neighbours.Friends = this;
        Neighbours.Backend = new MadeUpEvents.Online();
        UserIdHelper.Instance.FacebookId = Player;
        LevelHelper.Instance.SaveOrUpdateLevel(Level, OwnScore, 3);
        FacebookFriendsHelper.AddScores(Level, [.. Friends.Select(static (friend, i) => new FriendScore { FacebookId = friend.Id, Score = 61200 - 1730 * i })]);
        foreach (var (i, friend) in Friends.Index())
            if (i % 4 != 3) AddPicture(friend.Id, i);
        AddPicture(Player, 5);
    }

    public void Login(Answer<string?> ended)
    {
        foreach (var answer in Answers) ended.Give(answer ? "token" : null);
    }

    public void Logout(Answer<bool> ended)
    {
        foreach (var answer in Answers) ended.Give(answer);
    }

    public void GetFriends(Answer<IReadOnlyList<FacebookFriend>> received) => received.Give(Friends);

    private static void AddPicture(string id, int number) =>
        FacebookImageCache.AddUserImage(DownloadPurposes.GetPurposeFbId(id), FacebookImageUtils.CircularImage(Paint(number)));

    /// <summary>An evening over some hills.</summary>
    private static Texture Paint(int number)
    {
        const int width = 140, height = 100;
        var sky = new Vector3(0.55f + 0.4f * MathF.Sin(number), 0.6f + 0.3f * MathF.Sin(1.7f * number + 2), 0.75f + 0.25f * MathF.Sin(2.3f * number + 4));
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
        {
            var (x, y) = (i % width, i / width);
            var hill = 62 + 9 * MathF.Sin(x / 17f + number) + 5 * MathF.Sin(x / 7f + 2 * number);
            var isSun = Vector2.Distance(new(x, y), new(70 + 12 * MathF.Sin(number), 42)) < 17;
            var color = y > hill ? sky * 0.45f : isSun ? new Vector3(1, 0.95f, 0.75f) : Vector3.Lerp(sky, Vector3.One, y / 120f);
            (pixels[4 * i], pixels[4 * i + 1], pixels[4 * i + 2], pixels[4 * i + 3]) = ((byte)(255 * color.X), (byte)(255 * color.Y), (byte)(255 * color.Z), 255);
        }
        return new Texture(pixels, width, height);
    }
}
