using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>
/// Levels to play in a window, one after the other, without dialogs. The arrow keys turn to the next level and back.
/// </summary>
internal sealed class LevelShowcase : Component, ILevelHost, IUpdated
{
    [Showcase("Level")]
    private static void Build()
    {
        if (World.Current.DataFolder is { } folder) LevelVariants.HashABLevels(folder);
        var showcase = new LevelShowcase();
        GameplayScene.Build(showcase);
        new SceneObject("Showcase") { showcase }.Enter();
    }

    /// <summary>A level in which they are all of use, for a player who has some of each.</summary>
    [Showcase("Boosters")]
    private static void BuildWithBoosters()
    {
        foreach (var booster in BoosterKind.OfTheBar) Purse.SetItemAmount(booster.Item, Math.Max(3, Purse.GetItemAmount(booster.Item)), notSynced: true, syncNow: false);
        LevelBuilder.Request = new LevelRequest(20);
        Build();
    }

    private static InventoryHelper Purse => InventoryHelper.Instance;

    public bool ShowsTutorials => true;
    public int BoosterAmount(InventoryItemType booster) => Purse.GetItemAmount(booster);
    public bool SpendBooster(InventoryItemType booster) => Purse.SpendItemIfPossible(booster, 1, syncNow: false);

    /// <summary>Here they cost nothing.</summary>
    public void OfferBooster(InventoryItemType booster, Action<bool> closed)
    {
        Purse.AddItemAmount(booster, 3, syncNow: false);
        closed(true);
    }

    public void LevelFailed(int levelNo, Exception why) => World.Current.Report(new InvalidOperationException($"Level {levelNo} can't be played. {why.Message}", why));
    public void LevelWon(Level level) => LevelBuilder.Request = new LevelRequest(level.LevelNo + 1);
    public void OfferMoves(Level level) => level.ContinueLevelAfterDelay(1);
    public void ShowLoss(Level level) => LevelBuilder.RetryLevel();
    public void ShowWin(Level level) => Reload();

    public void Update()
    {
        var input = World.Current.Input;
        var pages = (input.Pressed(Key.Right) ? 1 : 0) - (input.Pressed(Key.Left) ? 1 : 0);
        if (pages == 0) return;
        LevelBuilder.Request = new LevelRequest(Math.Max(1, LevelBuilder.CurrentLevelNo + pages));
        Reload();
    }

    private static void Reload() => World.Current.Scenes.Load(World.Current.Scenes.Current);
}
