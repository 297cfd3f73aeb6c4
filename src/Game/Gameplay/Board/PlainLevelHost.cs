using Lumo.Game.Data;
using Lumo.Game.Scenes;

namespace Lumo.Game.Gameplay;

/// <summary>Leads the player from level to level, without a map and without dialogs.</summary>
public sealed class PlainLevelHost : PlayerLevelHost
{
    private const float OfferSeconds = 1;

    /// <summary>Goes to the first level that is not won yet, or back to the beginning after the last one.</summary>
    public static void PlayNext()
    {
        var next = LevelHelper.Instance.GetHighestLevelUserWon() + 1;
        LevelBuilder.CurrentLevelNo = World.Current.Files.Has(LevelFiles.PathOf(next)) ? next : 1;
        HalyardSceneManager.Load(Scenes.Scenes.GamePlay);
    }

    public override IReadOnlyList<ItemType> TakeChosenItems() => [];
    public override void CoverScreen() { }
    public override void UncoverScreen() { }
    public override void ShowGoals(Level level, Action closed) => closed();
    public override void OfferMoves(Level level) => level.ContinueLevelAfterDelay(OfferSeconds);
    public override void ShowLoss(Level level) => level.CurrentLevelBuilder.RetryLevel();

    public override void ShowWin(Level level)
    {
        LevelHelper.Instance.SaveOrUpdateLevel(level.LevelNo, ScoreManager.Score, level.Stars.Count(static star => ScoreManager.Score >= star));
        PlayNext();
    }
}
