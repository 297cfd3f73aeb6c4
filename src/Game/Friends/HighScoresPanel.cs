using Lumo.Game.Backend;
using Lumo.Game.Core.Lists;
using Lumo.Game.Data;
using Lumo.Game.Protocol;
using Lumo.Game.Store;

namespace Lumo.Game.Friends;

/// <summary>
/// How good the player's friends were in a level, the best first and the player among them: a strip that comes up under a
/// dialog from the lower edge of the screen, as soon as there is something to show. Without a network of friends there is none.
/// </summary>
public sealed class HighScoresPanel : Component, IResized
{
    private const float Height = 2.3f, Seconds = 0.3f, ScrollWidth = 7.6f, Patience = 2;

    private readonly int _levelNo;
    private readonly bool _isBefore;
    private readonly SceneObject _strip, _list = new("Friends"), _connect;
    private readonly SceneObject _root;
    private readonly Text _words = Kit.Words(Inks.Light, 4, 6);
    private bool _shouldMoveIn;

    private HighScoresPanel(int levelNo, bool isBefore)
    {
        (_levelNo, _isBefore) = (levelNo, isBefore);
        _connect = PushButton.Build(Term.FriendsConnect, ButtonLook.Violet, new(0, -0.2f), 5, ConnectButtonClicked, 5);
        _connect.Active = false;
        _strip = new SceneObject("Strip", at: new(0, -Height), scale: Size)
        {
            // a touch of the strip is none beside the dialog, which would close it
            new SceneObject("Ground", tag: SpriteButtonListener.SpriteButtonDialogTag) { new EventBasedButton(static () => { }), new Collider(ScrollWidth, Height) },
            Kit.Stretched(Art.Ui.PanelNight, new(0, -0.2f), new(8.4f, Height + 0.8f)),
            _list,
            new SceneObject("Words", at: new(0, -0.1f)) { _words },
            _connect,
        };
        // small enough to stand free between the strip and the dialog
        if (isBefore && Neighbours.Advertisements.GetWatchVideoRemanentTime(WatchVideoType.StageSelectCoin) > 0)
            _strip.Add(new SceneObject("Video", at: new(3.45f, Height / 2 + 0.38f), scale: 0.8f) { Kit.RoundButton(Art.Ui.CoinVideo, VideoButtonOnClicked, default) });
        _root = new SceneObject("HighScoresPanel") { new SortingGroup { Layer = Layers.Dialogs, Order = 1 }, new ScreenAnchor(new(0, -1)), _strip };
    }

    /// <summary>Tablets have less room under a dialog.</summary>
    private static float Size => CameraHelper.IsIpad ? 0.84f : 1;

    private static UserIdHelper Player => UserIdHelper.Instance;

    /// <param name="dialog">It comes and goes with it.</param>
    /// <param name="levelNo">The level that the dialog is about.</param>
    /// <param name="isBefore">The player has still to play it.</param>
    public static void AddTo(Dialog dialog, int levelNo, bool isBefore = false)
    {
        if (Neighbours.Friends.Exists) dialog.Object.Add(new HighScoresPanel(levelNo, isBefore));
    }

    public void Resized()
    {
        _strip.LocalScale = new Vector3(Size);
        MoveIn();
    }

    protected override void OnWake()
    {
        _root.Enter();
        RefreshHighscorePanel();
    }

    protected override void OnEnabled() => MoveIn();

    protected override void OnDisabled() => MoveOut();

    protected override void OnDestroyed()
    {
        if (_root != null) _root.Destroy();
    }

    private void MoveIn()
    {
        if (_shouldMoveIn && Working) Move(Size * Height / 2);
    }

    private void MoveOut()
    {
        if (_root != null) Move(-Height);
    }

    private void Move(float y)
    {
        _strip.KillTweens();
        _strip.LocalMoveTo(new Vector2(0, y), Seconds).Ease(Ease.OutCubic);
    }

    private void RefreshHighscorePanel()
    {
        _connect.Active = !Player.IsConnectedToFb();
        if (_connect.Active)
        {
            _shouldMoveIn = true;
            MoveIn();
        }
        else if (!Neighbours.Backend.IsThereConnection) _words.Words = Localization.Get(Term.NoConnection);
        else
        {
            Run(SayThatItTakesTime());
            Neighbours.Friends.GetFriends(new(OnFriendListReceived));
        }
    }

    private IEnumerator<Wait> SayThatItTakesTime()
    {
        yield return Wait.Seconds(Patience);
        if (_list.Children.Length == 0) _words.Words = Localization.Get(Term.LoadingFriends);
    }

    private void OnFriendListReceived(IReadOnlyList<FacebookFriend> friends)
    {
        if (this == null) return;
        if (friends.Count > 0 && FacebookFriendsHelper.GetScores(_levelNo) == null)
            BackendCaller.Instance.Send(new GetFriendsScoresCommand(_levelNo, friends, _ => PlaceFriendScores(friends)));
        else PlaceFriendScores(friends);
    }

    private void PlaceFriendScores(IReadOnlyList<FacebookFriend> friends)
    {
        if (this == null) return;
        var places = Rank(friends, FacebookFriendsHelper.GetScores(_levelNo) ?? []);
        _words.Words = "";
        _shouldMoveIn = places.Count > 0;
        if (!_shouldMoveIn)
        {
            MoveOut();
            return;
        }
        foreach (var old in _list.Children.ToArray()) old.DestroyNow();
        var scroll = new HorizontalScrollController { ScrollArea = new Collider(ScrollWidth, Height) };
        _list.Add(new SceneObject("Opening") { new Mask(ScrollWidth, Height + 1), scroll.ScrollArea, scroll });
        // few stand in the middle
        var margin = MathF.Max(0, ScrollWidth - places.Count * HighscoreFriendDisplay.Pitch) / 2;
        var list = new PooledScrollController<FriendPlace>(scroll, HighscoreFriendDisplay.Template, HighscoreFriendDisplay.Pitch,
            static (thing, place) => thing.Get<HighscoreFriendDisplay>()!.Show(place))
        { Margin = margin };
        list.UpdateDataProvider(places);
        scroll.ScrollLocked = margin > 0;
        scroll.ScrollTo(list.PositionOf(places.FindIndex(static place => place.IsOwn)) - scroll.VisibleLength / 2);
        MoveIn();
    }

    private List<FriendPlace> Rank(IReadOnlyList<FacebookFriend> friends, IReadOnlyList<FriendScore> scores)
    {
        var all = scores.Select(score => (Friend: friends.FirstOrDefault(friend => friend.Id == score.FacebookId, new(score.FacebookId, "", "")), score.Score, IsOwn: false));
        if (LevelHelper.Instance.GetLevelEntity(_levelNo) is { Score: > 0 and var own }) all = all.Append((new(Player.FacebookId!, Player.NickName, Neighbours.Friends.ImagePath), own, IsOwn: true));
        return [.. all.OrderByDescending(static friend => friend.Score).Select(static (friend, i) => new FriendPlace(friend.Friend, friend.Score, i + 1, friend.IsOwn))];
    }

    private void ConnectButtonClicked() => LoginUtils.StartLogin(
        _isBefore ? "prelevel_leaderboard" : "levelcompleted_leaderboard",
        _isBefore ? FacebookDialogRequest.LoginInOk : FacebookDialogRequest.NoSceneLoad,
        connected =>
        {
            if (connected && this != null) RefreshHighscorePanel();
        });

    private static void VideoButtonOnClicked() => CoinVideo.Show(WatchVideoType.StageSelectCoin);
}
