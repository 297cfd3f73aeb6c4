using Lumo.Game.Core.Lists;
using Lumo.Game.Data;

namespace Lumo.Game.Friends;

/// <summary>The player's friends, two in a row. Those who are chosen get an invitation to the game.</summary>
public sealed class InviteFriendsDialog : SimpleDialog
{
    /// <summary>The network takes no more at once.</summary>
    private const int MostInvited = 50;

    private const float RowHeight = 1.42f, PlaceX = 1.55f;

    private readonly HashSet<string> _selected = [];
    private readonly ListTray _tray;
    private readonly PooledScrollController<FacebookFriend[]> _rows;
    private readonly TallDialog _room;
    private readonly SceneObject _loading = LoadingIndicator.Build(), _nobody, _send, _all;
    private IReadOnlyList<FacebookFriend> _friends = [];

    private InviteFriendsDialog()
    {
        _room = new TallDialog(this, head: 0.95f, foot: 1.4f);
        _tray = new ListTray(_room.ListSize);
        _tray.Object.LocalPosition = new(_room.List, 0);
        _rows = new PooledScrollController<FacebookFriend[]>(_tray.Scroll, new Template("SelectFriendRow", BuildRow), RowHeight, ShowRow) { Margin = 0.08f };
        _nobody = Kit.Paragraph(Term.FriendsNobody, default, Inks.Soft, 4, new(5.4f, 1.6f));
        _all = Switch.Build(new(2.45f, 0), isOn: false, SelectAll);
        _send = PushButton.Build(Term.SupportSend, ButtonLook.Mint, _room.Foot + new Vector2(0, 0.05f), 4, SendRequest);
    }

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("InviteFriendsDialog", static () => new InviteFriendsDialog().Build()));

    public override void DialogCreated()
    {
        base.DialogCreated();
        _send.Get<PushButton>()!.DisableButton();
        (_nobody.Active, _loading.Active) = (false, true);
    }

    /// <summary>Pictures that are still on their way are for nobody now.</summary>
    public override void OnDialogClosed()
    {
        DownloadManager.Instance.AbortAll(DownloadPurposes.GetPurposeFbId(""));
        base.OnDialogClosed();
    }

    protected override void PlayedIn()
    {
        if (_loading.Active) Neighbours.Friends.GetFriends(new(PlaceFriends));
    }

    private void PlaceFriends(IReadOnlyList<FacebookFriend> friends)
    {
        if (this == null) return;
        _friends = friends;
        (_nobody.Active, _loading.Active) = (friends.Count == 0, false);
        _rows.UpdateDataProvider([.. friends.Chunk(2)]);
        if (friends.Count > 0) _send.Get<PushButton>()!.EnableButton();
    }

    private void UpdateSelectedList(FacebookFriend friend)
    {
        if (!_selected.Remove(friend.Id)) _selected.Add(friend.Id);
        ShowSelection();
    }

    private void SelectAll(bool all)
    {
        _selected.Clear();
        if (all) _selected.UnionWith(_friends.Select(static friend => friend.Id));
        ShowSelection();
    }

    /// <summary>With nobody chosen it closes the dialog.</summary>
    private void SendRequest()
    {
        string[] invited = [.. _selected.Take(MostInvited)];
        if (invited.Length == 0)
        {
            Close();
            return;
        }
        _selected.ExceptWith(invited);
        Neighbours.Friends.Invite(invited);
        ShowSelection();
    }

    private void ShowSelection()
    {
        _all.Get<Switch>()!.IsOn = _friends.Count > 0 && _selected.Count == _friends.Count;
        foreach (var row in _rows.Rows.Values)
            foreach (var place in row.CollectBelow<SelectFriendDisplay>())
                place.ShowSelection(_selected);
    }

    private SceneObject BuildRow() => new("SelectFriendRow")
    {
        SelectFriendDisplay.Build(new(-PlaceX, 0), UpdateSelectedList), SelectFriendDisplay.Build(new(PlaceX, 0), UpdateSelectedList),
    };

    /// <summary>The place beside the last friend can be empty.</summary>
    private void ShowRow(SceneObject row, FacebookFriend[] friends)
    {
        foreach (var (i, place) in row.CollectBelow<SelectFriendDisplay>().Index())
        {
            place.Object.Active = i < friends.Length;
            if (i == friends.Length) break;
            place.SetContent(friends[i]);
            place.ShowSelection(_selected);
        }
    }

    private SceneObject Build() => _room.Build(Term.FriendsInvite,
        list: [_tray.Object, new SceneObject("Nobody", at: _room.List) { _nobody, _loading }],
        head: [new SceneObject("Head", at: _room.Head) { Kit.Label(Term.FriendsAll, new(-0.75f, 0), Inks.Dark, 4.4f, 4.6f), _all }],
        _send);
}
