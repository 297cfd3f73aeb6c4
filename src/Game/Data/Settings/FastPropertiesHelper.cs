namespace Lumo.Game.Data;

/// <summary>A few properties that much of the game asks for.</summary>
public sealed class FastPropertiesHelper : IReset
{
    private const string KeySyncId = "KeySyncId", KeyIsInSocialTeam = "KeyIsInSocialTeam", KeyAskLifeAvailableTime = "KeyAskLifeAvailableTime";

    private static readonly WorldValue<FastPropertiesHelper> _instance = new(() => new FastPropertiesHelper());

    private readonly SimpleDbPropertyDao _properties = SimpleDbPropertyDao.Instance;

    public static FastPropertiesHelper Instance => _instance.Value;

    /// <summary>Number of the last exchange that the backend confirmed.</summary>
    public int SyncId
    {
        get => (int)_properties.FindNumberByKey(KeySyncId);
        set => Store(KeySyncId, SyncId, value);
    }

    public bool IsInSocialTeam
    {
        get => _properties.FindNumberByKey(KeyIsInSocialTeam) > 0;
        set => Store(KeyIsInSocialTeam, IsInSocialTeam ? 1 : 0, value ? 1 : 0);
    }

    /// <summary>
    /// From when the player may ask the team for lives again: seconds since 1970 on the local clock, 0 for at once.
    /// </summary>
    public int GetAskLifeAvailableTime() =>
        _properties.FindNumberByKey(KeyAskLifeAvailableTime) is var time and >= int.MinValue and <= int.MaxValue ? (int)time : 0;

    public void UpdateAskLifeAvailableTime(long timestamp) => _properties.UpdateOrCreateValueByKey(KeyAskLifeAvailableTime, timestamp);

    public void Reset()
    {
        _properties.RemoveKey(KeySyncId);
        _properties.RemoveKey(KeyIsInSocialTeam);
    }

    private void Store(string key, int before, int value)
    {
        if (value != before) _properties.UpdateOrCreateValueByKey(key, value);
    }
}
