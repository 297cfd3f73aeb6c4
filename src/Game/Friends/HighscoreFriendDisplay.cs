using Lumo.Game.Data;

namespace Lumo.Game.Friends;

/// <param name="Friend">Somebody who has won the level.</param>
/// <param name="Score">The best score in it.</param>
/// <param name="Order">The place among all of them, from 1 on.</param>
/// <param name="IsOwn">It is the player.</param>
public sealed record FriendPlace(FacebookFriend Friend, int Score, int Order, bool IsOwn);

/// <summary>One place among the friends: the picture with the place on it, the name and the score.</summary>
public sealed class HighscoreFriendDisplay : Component
{
    public const float Pitch = 1.48f;

    public static readonly Template Template = new("HighscoreFriend", Build);

    private static readonly Picture[] _medals = [Art.Ui.MedalGold, Art.Ui.MedalSilver, Art.Ui.MedalBronze];
    private static readonly TextStyle OwnInk = Inks.Light with { Ink = Color.Hex("#FFD65A") };

    private readonly FriendPicture _picture = FriendPicture.Build(new(0, 0.37f));
    private readonly Sprite _medal = new();
    private readonly Text _no = Kit.Words(Inks.Dark, 3.2f, 0.5f), _name = Kit.Written(Inks.Light, 3, Pitch - 0.14f, align: TextAlign.Centre), _score = Kit.Words(Inks.Light, 3.2f, Pitch - 0.14f);

    public void Show(FriendPlace place)
    {
        _picture.IsGolden = place.IsOwn;
        _picture.Show(place.Friend);
        _medal.Picture = place.Order <= _medals.Length ? _medals[place.Order - 1] : Art.Ui.BadgeCount;
        _medal.Object.LocalScale = new Vector3(0.52f / _medal.Picture.Size.Y);
        _no.Words = place.Order <= _medals.Length ? "" : place.Order.ToString();
        _name.Words = place.IsOwn ? Localization.Get(Term.You) + "!" : FirstNameOf(place.Friend);
        _score.Words = place.Score.FormatInt();
        _name.Style = _score.Style = place.IsOwn ? OwnInk : Inks.Light;
    }

    /// <summary>There is no room for more.</summary>
    private static string FirstNameOf(FacebookFriend friend) => friend.Name.Split(' ')[0] is { Length: > 0 } name ? name : Localization.Get(Term.Player);

    private static SceneObject Build()
    {
        var display = new HighscoreFriendDisplay();
        return new SceneObject("HighscoreFriend")
        {
            display,
            display._picture.Object,
            new SceneObject("Medal", at: new(-0.42f, 0.74f)) { display._medal },
            new SceneObject("No", at: new(-0.42f, 0.76f)) { display._no },
            new SceneObject("Name", at: new(0, -0.39f)) { display._name },
            new SceneObject("Score", at: new(0, -0.7f)) { display._score },
        };
    }
}
