using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Rewards;

namespace Lumo.Game.Map;

/// <summary>The chest that waits on every tenth level.</summary>
public sealed class LumoChestDisplay : MapDisplay
{
    private readonly Text _level = Kit.Words(Inks.OnPlate, 2.7f, 1.2f);
    private int _currentChestLevel;

    public LumoChestDisplay() : base(Art.Ui.LevelChest, MapSide.Right)
    {
        Caption.Add(Kit.Stretched(Art.Ui.Pill, default, new(126 * Kit.Pixel, 48 * Kit.Pixel)));
        Caption.Add(new SceneObject("Level", at: new(0, 0.02f)) { _level });
    }

    public override void UpdateDisplay() => UpdateDisplayWithGlowAnimation(false);

    /// <param name="animateWithParticle">True when the map comes to it: a chest that the last win has reached is opened to the player only then.</param>
    public void UpdateDisplayWithGlowAnimation(bool animateWithParticle)
    {
        // after the last level there is nothing left to fill it, and the rank in the league takes its place
        Object.Active = ChestHelper.Instance.UserHasLumoChest() || !ChampionsLeagueHelper.Instance.ShowsRank;
        _currentChestLevel = ChestHelper.Instance.GetNextLumoChestLevel();
        WriteLevel();
        if (!ChestHelper.Instance.UserHasLumoChest())
        {
            ChangeState(false);
            return;
        }
        var isNew = !CanBeOpened && LevelBuilder.LastLevel.MovedToNextLevel && LevelHelper.Instance.GetHighestLevelUserWon() + 1 == _currentChestLevel;
        if (isNew != animateWithParticle)
        {
            if (isNew) ChangeState(false);
            return;
        }
        ChangeState(true);
        if (!isNew) return;
        AudioManager.Play(AudioTag.UiEpisodeUnlockLand);
        MapEffects.Play(MapEffects.ChestReadyParticle, Object.Position);
    }

    protected override void OnWake()
    {
        base.OnWake();
        Localization.Localized += WriteLevel;
    }

    protected override void OnDestroyed() => Localization.Localized -= WriteLevel;

    protected override void Open()
    {
        if (CanBeOpened) ChestDialog.ShowLumoChest(UpdateDisplay);
        else ChestInfoDialog.Show(Term.LevelChest, Art.Ui.LevelChest, Term.ReachLevelTopOpen, _currentChestLevel);
    }

    private void WriteLevel() => _level.Words = Localization.Get(Term.LumoChestLevel, _currentChestLevel);
}
