using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>What the server last said about itself.</summary>
public sealed class ServerInfoDataHelper
{
    private const string KeyMaxLevel = "ServerMaxLevel", KeyClientMinVersion = "ClientMinVersion";

    private static readonly WorldValue<ServerInfoDataHelper> _instance = new(() => new ServerInfoDataHelper());

    private readonly SimpleDbPropertyDao _properties = SimpleDbPropertyDao.Instance;

    public static ServerInfoDataHelper Instance => _instance.Value;

    /// <summary>The highest level that it offers; 0 until it is known.</summary>
    public int MaxLevel => (int)_properties.FindNumberByKey(KeyMaxLevel);

    /// <summary>The lowest version of the game that it still serves; null until it is known.</summary>
    public string? ClientMinVersion => _properties.FindValueByKey(KeyClientMinVersion);

    public void UpdateServerInfo(GetInfoResponseMessage serverMessage)
    {
        if (serverMessage.ClientInfo is not { } game) return;
        _properties.UpdateOrCreateValueByKey(KeyMaxLevel, game.MaxLevel);
        _properties.UpdateOrCreateValueByKey(KeyClientMinVersion, game.ForceMinAndroidVersion);
    }
}
