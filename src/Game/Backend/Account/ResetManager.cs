using System.Reflection;
using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Backend;

/// <summary>Makes room for another player, or for a new beginning.</summary>
public static class ResetManager
{
    /// <summary>Another player takes over. The lives in the inbox wait in a file for the return of this one.</summary>
    public static void ResetAll()
    {
        LogManager.Debug(LogTags.ResetManager, "Removing all old data.");
        InboxDAO.Instance.SaveToFile(UserIdHelper.Instance.UserId.ToString());
        Reset();
    }

    /// <summary>Removes what belongs to the player, see <see cref="IReset"/>; what belongs to the device stays.</summary>
    public static void Reset()
    {
        // all of them know what they hold before the first one forgets
        foreach (var forget in FindAll().ToList()) forget();
        // what waits for the player's return is kept under this name by now
        UserIdHelper.Instance.Reset();
        EventSender.Listener?.SetApplicationUserId(0);
    }

    public static void TruncateTables()
    {
        PlayersLeaderboardDAO.Instance.RemoveAll();
        TeamLeaderboardDAO.Instance.RemoveAll();
        TeamChestDao.Instance.RemoveAll();
        SimpleSyncPropertiesDAO.Instance.RemoveAll();
        SimpleDbPropertyDao.Instance.RemoveAll();
    }

    /// <summary>All progress goes, on the backend's word.</summary>
    public static void WipeAll()
    {
        Reset();
        TruncateTables();
        CloudService.ClearCloudData();
        ConsentHelper.Forget();
        EventSender.Listener?.ClearData();
        LogManager.Reset();
    }

    /// <summary>Also for what nobody has used in this run.</summary>
    private static IEnumerable<Action> FindAll() => typeof(ResetManager).Assembly.GetTypes()
        .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(static method => method.IsDefined(typeof(ForgetsPlayerAttribute)) || method.Name == nameof(IReset.Reset) && method.DeclaringType is { IsClass: true } type && type.IsAssignableTo(typeof(IReset)))
        .Select(static method => method.CreateDelegate<Action>(method.IsStatic ? null : method.DeclaringType!.GetProperty("Instance")!.GetValue(null)));
}
