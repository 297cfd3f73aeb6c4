using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Gameplay;
using Lumo.Game.Social;

namespace Lumo.Game.Map;

/// <summary>Darkens the map but for one display, and points at it. Each feature is introduced like that once.</summary>
public sealed class MapTutorial(MapDisplay display) : Component
{
    private const float FadeSeconds = 0.3f, Dark = 0.8f;

    /// <summary>The words are drawn for the wider view of a level.</summary>
    public const float WordsScale = 0.78f;

    /// <summary>Nearer to the player's finger than the map, but with all that lies on it not as near as a dialog.</summary>
    public const float Near = -0.5f;

    private readonly Sprite _background = new(Picture.White) { Layer = Layers.Tutorial, Color = Color.Hex("#0E0838").WithAlpha(0) };

    /// <summary>It goes wherever the display goes: the player can change the window.</summary>
    private readonly SceneObject _arrow = TutorialLook.Pointer(new(0, -1), angle: 180, scale: 0.8f);

    private static int HighestLevel => LevelHelper.Instance.GetHighestLevelUserWon();
    private static int Stars => InventoryHelper.Instance.GetItemAmount(InventoryItemType.Stars);

    // ---- what is due

    /// <summary>The player has won the first stars that the chest takes.</summary>
    public static bool ShouldDisplayStarChestStarTutorial()
    {
        if (MapLessons.IsCompleted(MapLessons.KeyStarChestStart)) return false;
        if (Stars - ChestHelper.Instance.StarCollectCount < 1) return HighestLevel == 2;
        MapLessons.Complete(MapLessons.KeyStarChestStart);
        return false;
    }

    /// <summary>The star chest can be opened, and the player has never done so.</summary>
    public static bool ShouldDisplayStarChestOpenTutorial()
    {
        if (MapLessons.IsCompleted(MapLessons.KeyStarChestOpen)) return false;
        if (HighestLevel > 18) MapLessons.Complete(MapLessons.KeyStarChestOpen);
        return ChestHelper.Instance.StarChestAvailable() && Stars >= ChestHelper.StarChestCollectCount && HighestLevel < 19;
    }

    /// <summary>The player has come to the first level chest.</summary>
    public static bool ShouldDisplayLumoChestOpenTutorial() => HighestLevel == 9 && ChestHelper.Instance.UserHasLumoChest();

    /// <summary>A present waits for the player for the first time. Asking uses it up.</summary>
    public static bool ShouldDisplayDailyBonusTutorial()
    {
        const int firstLevel = 25;
        if (HighestLevel < firstLevel || MapLessons.IsCompleted(MapLessons.KeyDailyBonus)) return false;
        if (HighestLevel == firstLevel && !DailyBonusHelper.Instance.IsDailyBonusAvailable()) return false;
        MapLessons.Complete(MapLessons.KeyDailyBonus);
        return HighestLevel == firstLevel;
    }

    /// <summary>The player has never seen the chest of a team.</summary>
    public static bool ShouldDisplayTeamChestTutorial() => HighestLevel >= TeamChestEventManager.MinLevel && !MapLessons.IsCompleted(MapLessons.KeyTeamChest);

    /// <summary>The player has never seen a team tournament.</summary>
    public static bool ShouldDisplayTeamTournamentTutorial() => HighestLevel >= TeamTournamentEventManager.MinLevel && !MapLessons.IsCompleted(MapLessons.KeyTeamTournament);

    /// <summary>The player has just come far enough for teams, and doesn't know what they are good for.</summary>
    public static bool ShouldDisplaySocialTutorial()
    {
        if (HighestLevel != SocialHelper.FirstLevel || FastPropertiesHelper.Instance.IsInSocialTeam || MapLessons.IsCompleted(MapLessons.KeySocial)) return false;
        if (InboxDAO.Instance.GetCountByType(InboxType.Team) == 0) return true;
        MapLessons.Complete(MapLessons.KeySocial);
        return false;
    }

    // ---- the overlay

    /// <param name="display">Stays in the light and can be tapped.</param>
    /// <param name="seen">Called for that tap, before anything opens.</param>
    /// <param name="canBeSkipped">A tap into the dark does as well.</param>
    /// <param name="words">Explain it, in the player's language. Then a button under them does as well.</param>
    public static MapTutorial Show(MapDisplay display, Action seen, bool canBeSkipped = false, string? words = null)
    {
        var tutorial = new MapTutorial(display);
        display.Lift(true);
        display.ClickOnce = seen;
        var dark = new SceneObject("Dark") { new ViewFiller(tutorial._background), tutorial._background, new Collider(2, 2) };
        if (canBeSkipped)
        {
            dark.Tag = SpriteButtonListener.SpriteButtonTag;
            dark.Add(new EventBasedButton(seen));
        }
        display.Object.Add(tutorial._arrow);
        var made = new SceneObject("MapTutorial", z: Near) { tutorial, dark };
        if (words != null)
        {
            var panel = new SceneObject("Panel", at: new(0, -0.4f), scale: WordsScale) { TutorialLook.Words(words, default, seen) };
            panel.AnswerOnMap();
            made.Add(panel);
        }
        made.Enter();
        tutorial._background.Alpha = DialogLibrary.Instance?.HandOver() ?? 0;
        tutorial._background.FadeTo(Dark, FadeSeconds);
        return tutorial;
    }

    /// <summary>Gives the map its light back.</summary>
    public void Remove()
    {
        display.ClickOnce = null;
        display.Lift(false);
        _arrow.Destroy();
        foreach (var child in Object.Children[1..].ToArray()) child.Destroy();
        _background.FadeTo(0, FadeSeconds).OnDone(Object.Destroy);
    }
}
