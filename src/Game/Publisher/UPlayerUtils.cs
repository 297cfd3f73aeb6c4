using System.Security.Cryptography;

namespace Lumo.Game.Publisher;

/// <summary>The player's account on this device: its number, and small values that belong to it alone.</summary>
public static class UPlayerUtils
{
    private const string KeyAccount = "imei";

    /// <summary>A random number, made at the first start.</summary>
    public static string Account
    {
        get
        {
            if (!Store.Has(KeyAccount))
            {
                Store.Set(KeyAccount, RandomNumberGenerator.GetInt32(100_000_000, 1_000_000_000));
                Store.Save();
            }
            return Store.GetText(KeyAccount);
        }
    }

    private static Preferences Store => World.Current.Preferences;

    public static string GetString(string key, string missing) => Store.GetText(key + Account, missing);

    public static int GetInt(string key, int missing) => Store.GetInt(key + Account, missing);

    public static float GetFloat(string key, float missing) => Store.GetFloat(key + Account, missing);

    public static void Save(string key, string value)
    {
        Store.Set(key + Account, value);
        Store.Save();
    }

    public static void Save(string key, int value) => Save(key, value.ToString());

    public static void Save(string key, float value) => Save(key, value.ToString());
}
