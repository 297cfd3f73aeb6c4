using Lumo.Game.Data;
using Lumo.Game.Scenes;

namespace Lumo.Game.Gameplay;

/// <summary>Leads the player from level to level without dialogs.</summary>
public sealed class PlainLevelHost : PlayerLevelHost
{
    private const float OfferSeconds = 1;

    public override IReadOnlyList<ItemType> TakeChosenItems() => [];
    public override void CoverScreen() { }
    public override void UncoverScreen() { }
    public override void ShowGoals(Level level, Action closed) => closed();
    public override void OfferMoves(Level level) => level.ContinueLevelAfterDelay(OfferSeconds);
    public override void ShowLoss(Level level) => level.CurrentLevelBuilder.RetryLevel();

    public override void ShowWin(Level level)
    {
        LevelHelper.Instance.SaveOrUpdateLevel(level.LevelNo, ScoreManager.Score, level.Stars.Count(static star => ScoreManager.Score >= star));
        LevelBuilder.LastLevel.Won(0);
        // a new player sees the map after the second level
        if (level.LevelNo == 1) LevelBuilder.CurrentLevelNo = 2;
        HalyardSceneManager.Load(level.LevelNo == 1 ? Scenes.Scenes.GamePlay : Scenes.Scenes.Map);
    }
}
