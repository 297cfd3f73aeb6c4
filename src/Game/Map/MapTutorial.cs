using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Gameplay;
using Lumo.Game.Social;

namespace Lumo.Game.Map;

/// <summary>Darkens the map but for one display, and points at it. Each feature is introduced like that once.</summary>
public sealed class MapTutorial : Component
{
    private const float FadeSeconds = 0.3f, Dark = 0.8f;

    /// <summary>The words are drawn for the wider view of a level.</summary>
    public const float WordsScale = 0.78f;

    private readonly Sprite _background = new(Picture.White) { Layer = Layers.Tutorial, Color = Color.Hex("#0E0838").WithAlpha(0) };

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
        const int lifeFromTeam = 0;
        if (HighestLevel != SocialHelper.FirstLevel || FastPropertiesHelper.Instance.IsInSocialTeam || MapLessons.IsCompleted(MapLessons.KeySocial)) return false;
        if (InboxDAO.Instance.GetCountByType(lifeFromTeam) == 0) return true;
        MapLessons.Complete(MapLessons.KeySocial);
        return false;
    }

    // ---- the overlay

    /// <param name="display">Stays in the light and can be tapped.</param>
    /// <param name="skipped">Called for a tap into the dark; null when that does nothing.</param>
    public static MapTutorial Show(MapDisplay display, Action? skipped = null)
    {
        var tutorial = new MapTutorial();
        display.Lift(true);
        var dark = new SceneObject("Dark", tag: skipped == null ? "" : SpriteButtonListener.SpriteButtonTag)
        {
            new ViewFiller(tutorial._background), tutorial._background, new Collider(2, 2),
        };
        if (skipped != null) dark.Add(new EventBasedButton(skipped));
        new SceneObject("MapTutorial", z: -2) { tutorial, dark }.Enter();
        tutorial._background.FadeTo(Dark, FadeSeconds);
        return tutorial;
    }

    /// <summary>An arrow from below.</summary>
    public void ShowArrow(Vector3 tip) => Object.Add(TutorialLook.Pointer(new(tip.X, tip.Y), angle: 180, scale: 0.8f));

    /// <param name="words">In the player's language.</param>
    /// <param name="at">Where they stand.</param>
    /// <param name="next">What the button under them does.</param>
    public void ShowDialog(string words, Vector2 at, Action next)
    {
        var panel = new SceneObject("Panel", at: at, scale: WordsScale) { TutorialLook.Words(words, default, next) };
        panel.AnswerOnMap();
        Object.Add(panel);
    }

    /// <summary>Gives the map its light back.</summary>
    public void Remove(MapDisplay display)
    {
        display.Lift(false);
        foreach (var child in Object.Children[1..].ToArray()) child.Destroy();
        _background.FadeTo(0, FadeSeconds).OnDone(Object.Destroy);
    }
}
