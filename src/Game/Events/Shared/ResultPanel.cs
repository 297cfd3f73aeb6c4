using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The head of a dialog about the end of an event: the player's rank and what it has brought.</summary>
public sealed class ResultPanel : Component
{
    public const float Height = 2.3f;

    private const float StageWidth = 3.3f, Frame = 0.3f;

    private readonly Text _rank = Kit.Words(Inks.Outlined("#FFFFFF", "#3A1C86"), 11.5f, 2.7f);
    private readonly RewardIcon _reward = RewardIcon.Build(default, 1.75f);
    private readonly SceneObject _noReward = Kit.Paragraph(Term.NoReward, default, Inks.TitleOnViolet, 4.2f, new(2.7f, 1.5f));

    /// <param name="room">The dialog.</param>
    /// <param name="whose">Id of the words above the rank.</param>
    public static ResultPanel Build(TallDialog room, string whose)
    {
        var width = room.ListSize.X;
        var panel = new ResultPanel();
        panel._reward.Object.Active = panel._noReward.Active = false;
        // the rank has the room to the left of the reward
        var rankX = -StageWidth / 2 - 0.1f;
        _ = new SceneObject("ResultPanel", at: room.Head)
        {
            panel,
            Kit.Label(whose, new(rankX, 0.68f), Inks.Dark, 4.2f, width - StageWidth - 0.3f),
            new SceneObject("Rank", at: new(rankX, -0.3f)) { panel._rank },
            ItemStage.Build(new((width - StageWidth) / 2, 0), new(StageWidth - Frame, Height - Frame), new SceneObject("Thing") { panel._reward.Object, panel._noReward }),
        };
        return panel;
    }

    /// <param name="rank">0 when it is not known.</param>
    /// <param name="reward">Null for none.</param>
    /// <param name="coinRanks">See <see cref="RewardIcon"/>.</param>
    public void Show(int rank, RankReward? reward, int coinRanks = 3)
    {
        _rank.Words = rank > 0 ? "# " + rank : "";
        _reward.Show(reward, coinRanks);
        _noReward.Active = !_reward.Object.Active;
    }
}
