namespace Lumo.Game.Data;

/// <summary>
/// Who the player is to the backend, to friends and to a team. What is set here lasts after <see cref="WriteToDb"/>.
/// </summary>
public sealed class UserIdHelper
{
    private const string KeyDeviceId = "KeyDeviceId", KeyUserId = "UserId", KeyUserToken = "UserToken";
    private const string KeyOldUserId = "OldUserId", KeyOldUserToken = "OldUserToken";
    private const string KeyFacebookId = "FBId", KeyFacebookToken = "FBToken", KeyFacebookName = "FBName";
    private const string KeyTeamId = "TeamId", KeyTeamName = "TeamName", KeyTeamMemberCount = "TeamMemberCount";
    private const string KeyNickName = "NickName";

    private static readonly WorldValue<UserIdHelper> _instance = new(() => new UserIdHelper());
    private static readonly WorldValue<string> _runId = new(static () => Guid.NewGuid().ToString());

    private readonly SimpleDbPropertyDao _properties = SimpleDbPropertyDao.Instance;
    private string? _nickName;

    private UserIdHelper()
    {
        DeviceId = _properties.FindValueByKey(KeyDeviceId) ?? MakeDeviceId();
        UserId = StoredUserId;
        Token = Secrets.Open(_properties.FindValueByKey(KeyUserToken));
        FacebookId = _properties.FindValueByKey(KeyFacebookId);
        FacebookToken = Secrets.Open(_properties.FindValueByKey(KeyFacebookToken));
        FacebookName = _properties.FindValueByKey(KeyFacebookName);
        TeamId = _properties.FindNumberByKey(KeyTeamId);
        TeamName = _properties.FindValueByKey(KeyTeamName);
        TeamMemberCount = (int)_properties.FindNumberByKey(KeyTeamMemberCount);
        _nickName = _properties.FindValueByKey(KeyNickName);
    }

    public static UserIdHelper Instance => _instance.Value;

    /// <summary>A random name of this run of the game.</summary>
    public static string RunId => _runId.Value;

    /// <summary>A random name of this installation, new for each player on it.</summary>
    public string DeviceId { get; set; }

    /// <summary>0 before the first login.</summary>
    public long UserId { get; set; }

    /// <summary>The same as it was written last: a login that is refused leaves it.</summary>
    public long StoredUserId => _properties.FindNumberByKey(KeyUserId);

    public string? Token { get; set; }
    public string? FacebookId { get; set; }
    public string? FacebookToken { get; set; }
    public string? FacebookName { get; set; }

    /// <summary>0 without a team.</summary>
    public long TeamId { get; private set; }

    public string? TeamName { get; private set; }
    public int TeamMemberCount { get; private set; }

    /// <summary>The name of the player's account.</summary>
    public string NickName => Neighbours.Publisher.NickName;

    public bool IsPaidUser => InventoryHelper.Instance.IsUserTypeExists(UserType.USER_TYPE_PAID);

    /// <summary>The player before a switch, kept for the way back.</summary>
    public long OldUserId
    {
        get => _properties.FindNumberByKey(KeyOldUserId);
        set => _properties.UpdateOrCreateValueByKey(KeyOldUserId, value);
    }

    public string? OldUserToken
    {
        get => Secrets.Open(_properties.FindValueByKey(KeyOldUserToken));
        set => _properties.UpdateOrCreateValueByKey(KeyOldUserToken, Secrets.Seal(value));
    }

    public bool IsConnectedToFb() => FacebookId != null;

    /// <summary>The key of something that is kept for each player apart.</summary>
    public string KeyOf(string key) => key + UserId;

    public void WriteToDb()
    {
        // it is gone when everything was wiped, and the backend knows the player by it
        _properties.UpdateOrCreateValueByKey(KeyDeviceId, DeviceId);
        _properties.UpdateOrCreateValueByKey(KeyUserId, UserId);
        _properties.UpdateOrCreateValueByKey(KeyUserToken, Secrets.Seal(Token));
        _properties.UpdateOrCreateValueByKey(KeyFacebookId, FacebookId);
        _properties.UpdateOrCreateValueByKey(KeyFacebookToken, Secrets.Seal(FacebookToken));
        _properties.UpdateOrCreateValueByKey(KeyFacebookName, FacebookName);
        _properties.UpdateOrCreateValueByKey(KeyNickName, _nickName);
        WriteTeam();
        LogManager.Debug(LogTags.UserIdHelper, "User Id {0} (FB:{1}) and Tokens Updated to DB.", UserId, FacebookId);
    }

    public void UpdateUserTeam(long teamId, string? teamName, int teamMemberCount)
    {
        (TeamId, TeamName, TeamMemberCount) = (teamId, teamName, teamMemberCount);
        WriteTeam();
        PushTags.Set("TeamIdTag", teamId.ToString());
        if (teamId == 0) FastPropertiesHelper.Instance.IsInSocialTeam = false;
        LogManager.Debug(LogTags.UserIdHelper, "Team is {0}-{1}-{2} stored.", teamId, teamName, teamMemberCount);
    }

    /// <summary>Takes a new name, and shows it wherever the player is listed.</summary>
    public void UpdateNickName(string? nickName)
    {
        if (string.IsNullOrEmpty(nickName) || nickName == _nickName) return;
        _nickName = nickName;
        _properties.UpdateOrCreateValueByKey(KeyNickName, nickName);
        LogManager.Debug(LogTags.UserIdHelper, "Nick Name:{0} stored.", nickName);
        PlayersLeaderboardDAO.Instance.UpdateCurrentUser();
        FacebookLeaderboardDAO.Instance.UpdateCurrentUser();
        TeamChestDao.Instance.UpdateNickName(UserId, nickName);
    }

    public void SaveCurrentUserIdAndToken()
    {
        OldUserId = UserId;
        OldUserToken = Token;
    }

    /// <summary>To the backend this is a device now that it has never heard of.</summary>
    public void RenewDevice() => DeviceId = MakeDeviceId();

    /// <summary>Makes room for another player, who gets a device id of their own.</summary>
    public void Reset()
    {
        RenewDevice();
        UserId = TeamId = 0;
        Token = FacebookId = FacebookToken = FacebookName = TeamName = _nickName = null;
        WriteToDb();
    }

    private string MakeDeviceId()
    {
        var id = ShortGuid.NewGuid().ToString();
        _properties.UpdateOrCreateValueByKey(KeyDeviceId, id);
        return id;
    }

    private void WriteTeam()
    {
        _properties.UpdateOrCreateValueByKey(KeyTeamId, TeamId);
        _properties.UpdateOrCreateValueByKey(KeyTeamName, TeamName);
        _properties.UpdateOrCreateValueByKey(KeyTeamMemberCount, TeamMemberCount);
    }
}
