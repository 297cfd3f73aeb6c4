using Lumo.Game.Data;
using Lumo.Game.Rewards;
using Lumo.Game.Tries;

namespace Lumo.Game.Map;

/// <summary>The chest that waits on every tenth level.</summary>
public sealed class LumoChestDisplay : MapDisplay, ILocalized
{
    private readonly Text _level = Kit.Words(Inks.OnPlate, 2.7f, 1.2f);
    private int _currentChestLevel;

    public LumoChestDisplay() : base(Art.Ui.LevelChest, MapSide.Right)
    {
        Caption.Add(Kit.Stretched(Art.Ui.Pill, default, new(126 * Kit.Pixel, 48 * Kit.Pixel)));
        Caption.Add(new SceneObject("Level", at: new(0, 0.02f)) { _level });
    }

    private static bool IsReached => ChestHelper.Instance.UserHasLumoChest();

    public override void UpdateDisplay()
    {
        // after the last level there is nothing left to fill it, and the rank in the league takes its place
        Object.Active = IsReached || !ChampionsLeagueHelper.Instance.ShowsRank;
        _currentChestLevel = ChestHelper.Instance.GetNextLumoChestLevel();
        Localized();
        // one that the last win has reached lights up when the map comes to it
        var isNew = LevelTry.LastLevel.MovedToNextLevel && LevelHelper.Instance.NextLevel == _currentChestLevel;
        ChangeState(IsReached && (CanBeOpened || !isNew));
    }

    /// <summary>The map has come to it.</summary>
    public void UpdateDisplayWithGlowAnimation()
    {
        if (CanBeOpened || !IsReached) return;
        ChangeState(true);
        AudioManager.Play(AudioTag.UiEpisodeUnlockLand);
        MapEffects.Play(MapEffects.ChestReadyParticle, Object.Position);
    }

    protected override void Open()
    {
        if (CanBeOpened) ChestDialog.ShowLumoChest(UpdateDisplay);
        else ChestInfoDialog.Show(Term.LevelChest, Art.Ui.LevelChest, Term.ReachLevelTopOpen, _currentChestLevel);
    }

    public void Localized() => _level.Words = Localization.Get(Term.LumoChestLevel, _currentChestLevel);
}
