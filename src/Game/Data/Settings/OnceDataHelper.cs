namespace Lumo.Game.Data;

/// <summary>Flags for what happens once, and small counters. The permanent ones stay when another player takes over.</summary>
public sealed class OnceDataHelper : IReset
{
    public const string KeyTutorial10 = "Tutorial10";
    public const string KeyTutorial13 = "Tutorial13";
    public const string KeyTutorial17 = "Tutorial17";
    public const string KeyTutorial20 = "Tutorial20";
    public const string KeyTutorialPrelevel = "TutorialPrelevel";
    public const string KeyAnvilUnlocked = "AnvilUnlocked";
    public const string KeyBoxingGloveUnlocked = "BoxingGloveUnlocked";
    public const string KeyHammerUnlocked = "HammerUnlocked";
    public const string KeyShuffle = "ShuffleUnlocked";
    public const string KeyUserEnteredMap = "UserEnteredMap";

    private static readonly WorldValue<OnceDataHelper> _instance = new(() => new OnceDataHelper());

    private readonly OnceDAO _values = OnceDAO.Instance;

    public static OnceDataHelper Instance => _instance.Value;

    /// <summary>0 for a missing key.</summary>
    public int FindValue(string key) => _values.FindValueByKey(key);

    public void SetValue(string key, int value) => _values.UpdateOrCreateValueByKey(key, value);

    public void Remove(string key) => _values.DeleteByKey(key);

    public void RemoveAllStartingWith(string prefix) => _values.RemoveAllStartingWith(prefix);

    public bool KeyExists(string key) => _values.KeyExists(key);

    public bool IsCompleted(string key) => FindValue(key) == 1;

    public bool IsCompleted(string key, int val) => FindValue(key) >= val;

    public void CompleteKey(string key) => SetValue(key, 1);

    public void IncreaseKey(string key) => IncreaseKeyBy(key, 1);

    public void IncreaseKeyBy(string key, int by) => SetValue(key, FindValue(key) + by);

    public bool IsPermanentCompleted(string key) => SimpleDbPropertyDao.Instance.FindValueByKey(key) == "1";

    public void PermanentCompleteKey(string key) => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(key, "1");

    public void Reset() => _values.RemoveAll();
}
