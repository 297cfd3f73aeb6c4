using Lumo.Game.Data;
using Lumo.Game.Loading;

namespace Lumo.Game.Friends;

/// <summary>Finds the pictures of friends: in memory, among the player's files, or where the network keeps them.</summary>
public static class FacebookImageCache
{
    private static readonly WorldValue<Dictionary<string, Picture>> _imageCache = new(static () =>
    {
        var cache = new Dictionary<string, Picture>();
        HalyardSceneManager.SceneLeft += cache.Clear;
        return cache;
    });

    /// <param name="friend">Whose.</param>
    /// <param name="received">Told once, perhaps at once. Null when there is no picture.</param>
    public static void GetUserImage(FacebookFriend friend, Action<Picture?> received)
    {
        var purpose = DownloadPurposes.GetPurposeFbId(friend.Id);
        if (_imageCache.Value.TryGetValue(purpose, out var known)) received(known);
        else if (FacebookImageUtils.Read(purpose) is { } kept) received(AddUserImage(purpose, kept));
        else if (friend.ImagePath.Length == 0) received(null);
        else Routine.InWorld(DownloadManager.Instance.Fetch(purpose, friend.ImagePath, _ =>
        {
            // somebody else may have waited for the same one
            if (!_imageCache.Value.ContainsKey(purpose) && FacebookImageUtils.SaveCircularImage(purpose) is { } image) AddUserImage(purpose, image);
            received(_imageCache.Value.GetValueOrDefault(purpose));
        }));
    }

    /// <summary>Forgets those in memory; they are soon back from their files.</summary>
    public static void ClearCache() => _imageCache.Value.Clear();

    public static Picture AddUserImage(string purpose, Texture image) => _imageCache.Value[purpose] = Picture.Whole(purpose, image);
}
