using System.Security.Cryptography;
using System.Text;

namespace Lumo.Levels;

/// <summary>Where the packaged levels lie.</summary>
public static class LevelFiles
{
    /// <summary>Number of the last level of all.</summary>
    public const int LastLevel = 1800;

    private const string Prefix = "RureZeded";

    /// <summary>How many there are.</summary>
    public static int Count(GameFiles files)
    {
        var count = 0;
        while (files.Has(PathOf(count + 1))) count++;
        return count;
    }

    /// <summary>Path of a level below the content folder.</summary>
    public static string PathOf(int levelNo)
    {
        var name = MD5.HashData(Encoding.UTF8.GetBytes(Prefix + levelNo.ToString()));
        return $"zorv/{Convert.ToHexStringLower(name)}.bin";
    }
}
