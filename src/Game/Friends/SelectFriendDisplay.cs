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

    /// <param name="at">Its middle.</param>
    /// <param name="touched">The player has tapped it.</param>
    public static SelectFriendDisplay Build(Vector2 at, Action touched)
    {
        var display = new SelectFriendDisplay();
        _ = new SceneObject("Friend", at: at, tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            display,
            new EventBasedSpriteButton(touched),
            new Collider(Size.X, Size.Y),
            new SceneObject("Ground", scale: Kit.PictureScale) { display._ground },
            display._picture.Object,
            new SceneObject("Name", at: new(NameX, 0)) { display._name },
            new SceneObject("Check", at: new(PictureX + 0.42f, -0.38f), scale: 0.85f * Kit.PictureScale) { display._check },
        };
        return display;
    }

    /// <param name="friend">Null for the empty place beside the last one.</param>
    /// <param name="isSelected">The player has chosen this one.</param>
    public void SetContent(FacebookFriend? friend, bool isSelected)
    {
        Object.Active = friend != null;
        if (friend is not { } somebody) return;
        _picture.Show(somebody);
        _name.Words = somebody.Name.Length > 0 ? somebody.Name : Localization.Get(Term.Player);
        SetSelected(isSelected);
    }

    public void SetSelected(bool isSelected)
    {
        _check.Enabled = _picture.IsGolden = isSelected;
        _ground.Picture = isSelected ? Art.Ui.RowOwn : Art.Ui.Row;
    }
}
