using Lumo.Game.Data;

namespace Lumo.Game.Friends;

/// <summary>A friend whom the player can choose.</summary>
public sealed class SelectFriendDisplay : Component
{
    public static readonly Vector2 Size = new(2.96f, 1.3f);

    private const float NameX = 0.52f, PictureX = -0.88f;

    private readonly FriendPicture _picture = FriendPicture.Build(new(PictureX, 0.02f));
    private readonly Sprite _ground = new() { Size = Kit.ToPicture(Size + new Vector2(0.12f, 0.1f)) }, _check = new(Art.Ui.BadgeCheck);
    private readonly Text _name = new() { Style = Inks.Dark, Size = 3.4f, Box = new(1.7f, 0.9f), Wraps = true, Fits = true, Marks = false };

    private FacebookFriend _friend;

    /// <param name="at">Its middle.</param>
    /// <param name="touched">The player has tapped the friend.</param>
    public static SceneObject Build(Vector2 at, Action<FacebookFriend> touched)
    {
        var display = new SelectFriendDisplay();
        return new SceneObject("Friend", at: at, tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            display,
            new EventBasedSpriteButton(() => touched(display._friend)),
            new Collider(Size.X, Size.Y),
            new SceneObject("Ground", scale: Kit.PictureScale) { display._ground },
            display._picture.Object,
            new SceneObject("Name", at: new(NameX, 0)) { display._name },
            new SceneObject("Check", at: new(PictureX + 0.42f, -0.38f), scale: 0.85f * Kit.PictureScale) { display._check },
        };
    }

    public void SetContent(FacebookFriend friend)
    {
        _friend = friend;
        _picture.Show(friend);
        _name.Words = friend.Name.Length > 0 ? friend.Name : Localization.Get(Term.Player);
    }

    /// <param name="selected">Ids of those whom the player has chosen.</param>
    public void ShowSelection(IReadOnlySet<string> selected)
    {
        var isSelected = selected.Contains(_friend.Id);
        _check.Enabled = _picture.IsGolden = isSelected;
        _ground.Picture = isSelected ? Art.Ui.RowOwn : Art.Ui.Row;
    }
}
