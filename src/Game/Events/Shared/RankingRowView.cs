namespace Lumo.Game.Events;

/// <summary>Shows a place in a ranking: a medal or the rank, the name, the score and the reward. The player's own is golden.</summary>
public sealed class RankingRowView : Component
{
    public static readonly Vector2 Size = new(6.1f, 1.16f);

    private const float RankX = -2.6f, BadgeX = -1.83f, NameAfterRank = -2.1f, NameAfterBadge = -1.38f;
    private const float RewardX = 2.42f, ScoreBeforeReward = 1.36f, LastScore = 2.45f, ScoreRoom = 0.42f;

    private const int MostRank = 10000;

    private static readonly TextStyle OwnInk = Inks.Dark with { Ink = Color.Hex("#831A1C") };

    private static readonly Picture[] _medals = [Art.Ui.MedalGold, Art.Ui.MedalSilver, Art.Ui.MedalBronze];

    private readonly RankingColumns _columns;
    private readonly Sprite _ground = new() { Size = Kit.ToPicture(Size + new Vector2(0.12f, 0.1f)) }, _medal = new(), _badge = new();
    private readonly Text _rank = Kit.Words(Inks.Dark, 4.6f, 0.68f), _score = Kit.Words(Inks.Dark, 3.6f, 2 * ScoreRoom);
    private readonly Text _name, _remark, _divider = Kit.Words(Inks.Soft, 3.6f, Size.X - 0.4f);
    private readonly SceneObject _content = new("Content");
    private readonly RewardIcon _reward = RewardIcon.Build(new(RewardX, 0), 1);

    private RankingRow? _row;

    private RankingRowView(RankingColumns columns, float nameWidth)
    {
        _columns = columns;
        _name = Kit.Written(Inks.Dark, 3.7f, nameWidth);
        _remark = Kit.Written(Inks.Soft, 3, nameWidth);
    }

    /// <summary>Called for a tap.</summary>
    public Action<RankingRow, SceneObject>? Tapped { get; set; }

    public static RankingRowView Build(RankingColumns columns)
    {
        var nameX = columns.HasBadges ? NameAfterBadge : NameAfterRank;
        var scoreX = columns.HasRewards ? ScoreBeforeReward : LastScore;
        var nameWidth = scoreX - ScoreRoom - nameX;
        var view = new RankingRowView(columns, nameWidth);
        foreach (var piece in (ReadOnlySpan<SceneObject>)
                 [
                     new("Ground", at: new(0, -0.03f), scale: Kit.PictureScale) { view._ground },
                     new("Medal", at: new(RankX, 0), scale: 0.82f / Art.Ui.MedalGold.Size.Y) { view._medal },
                     new("Rank", at: new(RankX, 0)) { view._rank },
                     new("Badge", at: new(BadgeX, 0), scale: 0.8f / Art.Badges.None.Size.Y) { view._badge },
                     new("Name", at: new(nameX + nameWidth / 2, 0)) { view._name },
                     new("Remark", at: new(nameX + nameWidth / 2, -0.25f)) { view._remark },
                     ItemPictures.Draw(columns.ScorePicture, new(scoreX, 0.2f), 0.46f),
                     new("Score", at: new(scoreX, -0.25f)) { view._score },
                     view._reward.Object,
                 ])
            view._content.Add(piece);
        _ = new SceneObject("RankingRow", tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            view,
            new EventBasedButton(() => view.Tapped?.Invoke(view._row!, view.Object)),
            new Collider(Size.X, Size.Y),
            view._content,
            new SceneObject("Divider") { view._divider },
        };
        return view;
    }

    public void Show(RankingRow row)
    {
        _row = row;
        _content.Active = row.Divider == null;
        _divider.Words = row.Divider ?? "";
        _ground.Picture = row.IsOwn ? Art.Ui.RowOwn : Art.Ui.Row;
        _medal.Picture = row.Rank >= 1 && row.Rank <= _medals.Length && row.Divider == null ? _medals[row.Rank - 1] : null;
        _rank.Words = _medal.Picture != null ? "" : row.Rank switch
        {
            < 1 => "–",
            > MostRank => "9999+",
            _ => row.Rank.ToString(),
        };
        _badge.Picture = _columns.HasBadges ? Badges.GetBadge(row.Badge) : null;
        _name.Words = string.IsNullOrEmpty(row.Name) ? Localization.Get(Term.Player) : row.Name;
        _remark.Words = row.Remark ?? "";
        _name.Object.LocalPosition = _name.Object.LocalPosition with { Y = string.IsNullOrEmpty(row.Remark) ? 0 : 0.18f };
        _score.Words = row.Score.ToString();
        foreach (var words in (ReadOnlySpan<Text>)[_rank, _name, _score]) words.Style = row.IsOwn ? OwnInk : Inks.Dark;
        _reward.Show(_columns.HasRewards ? row.Reward : null, _columns.CoinRanks, _columns.SeparatesCoins);
    }
}
