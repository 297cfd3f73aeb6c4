using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Events;

/// <summary>How far the player's team has come with its chest, and who has brought how many stars. A full one is opened from here.</summary>
public sealed class TeamChestInfoDialog : SimpleDialog
{
    private const float HeadHeight = 3.1f, StageWidth = 2, Frame = 0.3f;

    private static readonly RankingColumns Columns = new();

    private readonly TeamChestEventManager _chest;
    private readonly TeamChestEntity _team;
    private readonly IReadOnlyList<TeamChestEntity> _members;

    /// <summary>The player's own row; null for one who has come to the team too late.</summary>
    private readonly TeamChestEntity? _player;

    private StarBar _bar = null!;

    private TeamChestInfoDialog(TeamChestEventManager chest, TeamChestEntity team)
    {
        (_chest, _team, _members) = (chest, team, chest.ChestMembers);
        _player = _members.FirstOrDefault(static member => member.UserId == UserIdHelper.Instance.UserId);
    }

    private TeamChestStatus Status => (TeamChestStatus)_team.Status switch
    {
        TeamChestStatus.Claimed when _team.CurrentStarCount >= _chest.ChestTarget => TeamChestStatus.Succeed,
        TeamChestStatus.Claimed => _chest.Duration == 0 ? TeamChestStatus.Failed : TeamChestStatus.Open,
        var status => status,
    };

    private bool CanBeOpened => Status == TeamChestStatus.Succeed && _player is { Status: TeamChestEventManager.UserNotClaimed };

    /// <summary>Shows the chest, if the backend has told of it.</summary>
    public static void Show()
    {
        if (GeneralEventManager.Instance.TeamChest is { ChestEntity: { } team } chest)
            DialogManager.Instance.ShowDialog(new Template("TeamChestInfoDialog", () => new TeamChestInfoDialog(chest, team).Build()));
    }

    protected override void PlayedIn()
    {
        if (_team.LastStarCount < _team.CurrentStarCount) _bar.Fill(_team.LastStarCount, _team.CurrentStarCount);
        TeamChestEventManager.StarCountsDisplayed();
    }

    /// <summary>What stands above the list, and what a tap on the bar tells besides.</summary>
    private (string Info, string? More) FindWords()
    {
        var hasOpened = _player is { Status: TeamChestEventManager.UserClaimed };
        return Status switch
        {
            TeamChestStatus.Failed => (Term.TeamChestInfoFailed, hasOpened ? Term.TeamChestInfoClaimed2 : null),
            TeamChestStatus.Succeed when hasOpened => (Term.TeamChestInfoSucceed, Term.TeamChestInfoClaimed1),
            TeamChestStatus.Succeed => (CanBeOpened ? Term.TeamChestInfoSucceed : Term.TeamChestInfoCompleted, null),
            _ when hasOpened => (Term.TeamChestInfoClaimed2, null),
            _ => (Term.TeamChestInfoCollect, Term.TeamChestButtonCollect),
        };
    }

    private SceneObject Build()
    {
        var room = new TallDialog(this, HeadHeight, foot: CanBeOpened ? 1.4f : 0);
        var list = RankingList.Build(room, Columns);
        list.Show(
        [
            .. _members.Select((member, i) => new RankingRow(i + 1, member.NickName, member.CurrentStarCount)
            {
                IsOwn = member == _player,
                Remark = member.UserId == _chest.TeamLeader ? Localization.Get(Term.TeamLeader) : null,
            }),
        ]);
        SceneObject[] foot = CanBeOpened ? [PushButton.Build(Term.Open, ButtonLook.Mint, room.Foot, 4.2f, Open)] : [];
        return room.Build(Term.TeamChest, [list.Object], [BuildHead(room.Head, room.ListSize.X)], foot);
    }

    private SceneObject BuildHead(Vector2 at, float width)
    {
        var (info, more) = FindWords();
        var isOver = Status is TeamChestStatus.Succeed or TeamChestStatus.Failed;
        var roomX = (StageWidth + Frame) / 2 + 0.1f;
        var roomWidth = width - StageWidth - Frame - 0.5f;
        _bar = StarBar.Build(new(roomX - 0.1f, 0.16f), roomWidth - 0.2f, _chest.ChestTarget);
        _bar.Show(Math.Min(_team.LastStarCount, _team.CurrentStarCount));
        if (more != null)
        {
            _bar.Object.Tag = SpriteButtonListener.SpriteButtonDialogTag;
            _bar.Object.Add(new EventBasedSpriteButton(() => TipsPanel.Create(Localization.Get(more))));
            _bar.Object.Add(new Collider(roomWidth, 0.8f));
        }
        var words = new Text(Localization.Get(info, _chest.ChestTarget)) { Style = Inks.Dark, Size = 3.8f, Box = new(width - 0.3f, 0.5f), Fits = true };
        var chest = new Sprite(CanBeOpened ? Art.Ui.TeamChestOpen : Art.Ui.TeamChest);
        if (info == Term.TeamChestInfoClaimed2) chest.Effect = new Effect(Effects.GrayScale) { ["_EffectAmount"] = 1 };
        var picture = new SceneObject("Chest", scale: 1.7f / Art.Ui.TeamChest.Size.Y) { chest };
        return new SceneObject("Head", at: at)
        {
            ItemStage.Build(new((StageWidth + Frame - width) / 2, 0.4f), new(StageWidth), picture),
            ItemPictures.Draw(Badges.GetBadge(_chest.TeamBadge), new(roomX - roomWidth / 2 + 0.4f, 0.9f), 0.8f),
            new SceneObject("TeamName", at: new(roomX + 0.4f, 0.9f)) { Kit.Written(Inks.Dark, 4.4f, roomWidth - 1, _team.NickName, TextAlign.Centre) },
            _bar.Object,
            Countdown.Build(new(roomX, -0.6f), () => isOver ? 0 : _chest.Duration),
            new SceneObject("StateInfo", at: new(0, -1.32f)) { words },
        };
    }

    private void Open()
    {
        Close();
        ChestDialog.ShowTeamChest(static rewards => GeneralEventManager.Instance.TeamChest?.ClaimRewards(rewards));
    }
}
