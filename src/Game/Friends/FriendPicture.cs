using Lumo.Game.Data;

namespace Lumo.Game.Friends;

/// <summary>A friend's picture in a ring. Until it has come something turns there, and who has none is a silhouette.</summary>
public sealed class FriendPicture : Component
{
    /// <summary>Units from edge to edge.</summary>
    public const float Size = 1;

    private const float Ring = 1.16f;

    private readonly Sprite _picture = new(), _ring = new(Art.Ui.FriendRing);
    private readonly SceneObject _loading = LoadingIndicator.Build(), _nobody = ItemPictures.Draw(Art.Ui.Friend, default, Size);
    private string? _current;

    private FriendPicture() { }

    /// <summary>A golden ring, for the player and for those who are chosen.</summary>
    public bool IsGolden
    {
        set => _ring.Picture = value ? Art.Ui.FriendRingGold : Art.Ui.FriendRing;
    }

    public static FriendPicture Build(Vector2 at)
    {
        var made = new FriendPicture();
        _ = new SceneObject("Friend", at: at)
        {
            made,
            made._nobody,
            new SceneObject("Picture") { made._picture },
            made._loading,
            new SceneObject("Ring", scale: Ring / Art.Ui.FriendRing.Size.Y) { made._ring },
        };
        return made;
    }

    public void Show(FacebookFriend friend)
    {
        _current = friend.Id;
        _loading.Active = true;
        _nobody.Active = false;
        _picture.Picture = null;
        FacebookImageCache.GetUserImage(friend, picture =>
        {
            // by now the place may be somebody else's
            if (this == null || _current != friend.Id) return;
            _loading.Active = false;
            _nobody.Active = picture == null;
            _picture.Picture = picture;
        });
    }
}
