using Lumo.Game.Core;

namespace Lumo.Game.Gameplay;

/// <summary>Levels to play in a window, one after the other, without a player and without dialogs.</summary>
internal sealed class LevelShowcase : ILevelHost
{
    [Showcase("Level")]
    private static void Build() => GameplayScene.Build(new LevelShowcase());

    public void LevelStarts(int levelNo) { }
    public void LevelFailed(int levelNo, Exception why) => World.Current.Report(why);
    public void LevelWon(Level level) => LevelBuilder.CurrentLevelNo = level.LevelNo + 1;
    public void ShowGoals(Level level, Action closed) => closed();
    public void OfferMoves(Level level) => level.ContinueLevelAfterDelay(1);
    public void ShowLoss(Level level) => level.CurrentLevelBuilder.RetryLevel();
    public void ShowWin(Level level) => World.Current.Scenes.Load(World.Current.Scenes.Current);
}
