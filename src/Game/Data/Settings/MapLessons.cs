namespace Lumo.Game.Data;

/// <summary>What the player has learned about the map. Each thing is shown once.</summary>
public static class MapLessons
{
    public const string KeyStarChestStart = "TutorialStarChestStart", KeyStarChestOpen = "TutorialStarChestOpen", KeyDailyBonus = "TutorialDailyBonus";

    public const string KeyTeamChest = "TutorialTeamChest", KeyTeamTournament = "TutorialTeamTournament", KeySocial = "TutorialSocialCompleted";

    public static void Complete(string key) => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(key, "1");

    public static bool IsCompleted(string key) => SimpleDbPropertyDao.Instance.FindValueByKey(key) != null;
}
