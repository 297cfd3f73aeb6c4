using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Lumo.Levels;

/// <summary>Where the packaged levels lie.</summary>
public static class LevelFiles
{
    private const string Prefix = "RureZeded";

    /// <summary>Path of a level below the content folder.</summary>
    public static string PathOf(int levelNo)
    {
        var name = MD5.HashData(Encoding.UTF8.GetBytes(Prefix + levelNo.ToString(CultureInfo.InvariantCulture)));
        return $"zorv/{Convert.ToHexStringLower(name)}.bin";
    }
}
