using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>
/// The crown rush. Each win in a row brings a crown, up to three, and each crown puts a rocket and a bomb onto the board of
/// the next level. A loss takes them all.
/// </summary>
public sealed class CrownRushEventManager() : AbstractEventManager(KeyCrownRush)
{
    public const int MaxCrowns = 3;

    private const string KeyCrownRush = "CrownRush", KeyCrownRushBackup = "CrownRushBackup";
    private const int MostPopupsAfterWins = 10, Seconds = 24 * 60 * 60;
    private const int FirstLevel = 50;

    private static readonly ItemType[] _specialItems = [ItemType.Rocket, ItemType.Bomb, ItemType.Rocket, ItemType.Bomb, ItemType.Rocket, ItemType.Bomb];

    private static SimpleDbPropertyDao Store => SimpleDbPropertyDao.Instance;

    /// <summary>Crowns that the player has.</summary>
    public int CrownStage { get; private set; }

    /// <summary>Those before the last level ended: the map shows the way from these to <see cref="CrownStage"/>.</summary>
    public int PreviousCrownStage { get; private set; }

    /// <summary>There is something new about the crowns that the map should tell the player.</summary>
    public bool ShouldShowInfoPopupAutomatically { get; private set; }

    /// <summary>
    /// Starts a rush of a day for players who have come far enough, or gives the running one a new day. So it is done whenever
    /// the player shows up: the game can stay open for days.
    /// </summary>
    public static void Announce()
    {
        if (LevelHelper.Instance.NextLevel is < FirstLevel or > Episodes.LastLevel) return;
        EventDataHelper.Instance.CreateDefaultEventEntity(
            new EventData { Id = 1, Type = EventTypes.CrownRush, Duration = Seconds, MinLevel = FirstLevel, MaxLevel = Episodes.LastLevel, Filter = 1, Version = 1 });
    }

    public override void ProcessData(EventEntity announced)
    {
        var goesOn = EventId == announced.Id;
        Take(announced);
        // in a level those in store count as lost
        if (!goesOn) ReadCrowns();
    }

    /// <summary>Who plays on after a day without a break keeps the crowns.</summary>
    public override bool TryEnd()
    {
        Announce();
        return Duration == 0 && base.TryEnd();
    }

    /// <summary>The crowns are at stake. As long as the level is open, those in store count as lost: who leaves it like that has lost.</summary>
    public void LevelStarted()
    {
        SaveState(0);
        if (CrownStage > 0) Store.UpdateOrCreateValueByKey(KeyCrownRushBackup, Write(CrownStage));
        else Store.RemoveKey(KeyCrownRushBackup);
    }

    public void LevelWin()
    {
        if (CrownStage < MaxCrowns) TellAboutCrown();
        PreviousCrownStage = CrownStage;
        CrownStage = Math.Min(CrownStage + 1, MaxCrowns);
        SaveState(CrownStage);
    }

    public void LevelLost()
    {
        PreviousCrownStage = CrownStage;
        CrownStage = 0;
        SaveState(0);
    }

    /// <summary>The program broke off in a level, which is no loss.</summary>
    public static void RestoreCrownStage()
    {
        if (Store.FindValueByKey(KeyCrownRushBackup) is not { } crowns) return;
        Store.UpdateOrCreateValueByKey(UserIdHelper.Instance.KeyOf(KeyCrownRush), crowns);
        Store.RemoveKey(KeyCrownRushBackup);
        GeneralEventManager.Instance.CrownRush?.ReadCrowns();
    }

    /// <summary>What the crowns put onto the board.</summary>
    public IReadOnlyList<ItemType> SpecialItems() => _specialItems[..(2 * CrownStage)];

    /// <summary>The player has been told.</summary>
    public void InfoPopupDisplayedAutomatically() => ShouldShowInfoPopupAutomatically = false;

    public override void Reset()
    {
        Store.RemoveKey(UserKey);
        Store.RemoveKey(KeyCrownRushBackup);
    }

    /// <summary>The crowns wait for the player's return.</summary>
    public override void ResetAfterLogout() => Store.RemoveKey(KeyCrownRushBackup);

    private void ReadCrowns()
    {
        var stored = LoadState();
        if (stored is [var id, var crowns] && id == Write())
        {
            ShouldShowInfoPopupAutomatically = false;
            CrownStage = Math.Clamp(crowns.ToNumber<int>(), 0, MaxCrowns);
            return;
        }
        // a rush that is new to the player is introduced, a damaged one just begins again
        ShouldShowInfoPopupAutomatically = stored is null or { Length: 2 };
        CrownStage = PreviousCrownStage = 0;
        SaveState(0);
    }

    /// <summary>The first crowns come with an explanation.</summary>
    private void TellAboutCrown()
    {
        var preferences = World.Current.Preferences;
        var told = preferences.GetInt(KeyCrownRush);
        if (told >= MostPopupsAfterWins) return;
        preferences.Set(KeyCrownRush, told + 1);
        ShouldShowInfoPopupAutomatically = true;
    }
}
