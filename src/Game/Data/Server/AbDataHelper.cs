namespace Lumo.Game.Data;

/// <summary>Values by which groups of players get a somewhat different game.</summary>
public sealed class AbDataHelper
{
    public const string KeyWaitingABList = "KeyAB_WaitingABList";
    public const string KeyFreeEgo = "KeyAB_FreeEgo";
    public const string KeyMoveCount = "KeyAB_MoveCount";
    public const string KeyFreeEgoInterval = "KeyAB_FreeEgo_Interval";
    public const string KeySocialTutorial = "KeyAB_SocialTutorial";
    public const string KeyLevelMove = "KeyAB_LevelMove";
    public const string KeyBundle = "KeyAB_Bundle";

    private const int DefaultEgoABInterval = 20;

    private static readonly WorldValue<AbDataHelper> _instance = new(() => new AbDataHelper());

    private readonly SimpleDbPropertyDao _properties = SimpleDbPropertyDao.Instance;

    public static AbDataHelper Instance => _instance.Value;

    public string? ReadValue(string abKey) => _properties.FindValueByKey(abKey);

    public void WriteValue(string abKey, string value) => _properties.UpdateOrCreateValueByKey(abKey, value);

    public void DeleteValue(string abKey) => _properties.RemoveKey(abKey);

    /// <summary>Values that older versions have asked for.</summary>
    public void RemoveUnusedEntries()
    {
        foreach (var key in new[]
                 {
                     "KeyAB_LumoChest", "KeyAB_StarChest", "KeyAB_LifeDuration", "KeyAB_EGO", "Key_AB_StarChest_01", "KeyAB_Unlimited", "KeyAB_PiggyBank",
                     "KeyAB_PiggyBankNew", "KeyAB_CoinReward",
                 })
            DeleteValue(key);
    }

    public bool IsFreeEgoABAvailable() => _properties.FindNumberByKey(KeyFreeEgo) == 1;

    public bool IsSocialTutorialABAvailable() => _properties.FindNumberByKey(KeySocialTutorial) == 1;

    /// <summary>Moves that the offer at the end of a level gives beyond the usual.</summary>
    public int GetMoveCountAccordingToAB() => (int)_properties.FindNumberByKey(KeyMoveCount);

    /// <summary>Every how many times that offer is free.</summary>
    public int FreeEgoInterval() =>
        ReadValue(KeyFreeEgoInterval) == null ? DefaultEgoABInterval : (int)_properties.FindNumberByKey(KeyFreeEgoInterval);
}
