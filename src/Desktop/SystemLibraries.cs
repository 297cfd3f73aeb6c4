using System.Runtime.InteropServices;
using Lumo.Game;

namespace Lumo.Desktop;

/// <summary>What the game needs of the system, and a small Linux may not have.</summary>
internal static class SystemLibraries
{
    /// <summary>The names that each has on newer and older systems, and the package that brings it on Debian and its relatives.</summary>
    private static readonly (string[] Files, string Package)[] Needed =
    [
        (["libfontconfig.so.1"], "libfontconfig1"), (["libGL.so.1"], "libgl1"), (["libssl.so.3", "libssl.so.1.1"], "libssl3"),
        (["libX11.so.6"], "libx11-6"), (["libXi.so.6"], "libxi6"),
    ];

    public static void Check()
    {
        if (!OperatingSystem.IsLinux()) return;
        var missing = Array.FindAll(Needed, static library => !Array.Exists(library.Files, static file => NativeLibrary.TryLoad(file, out _)));
        if (missing.Length == 0) return;
        throw new Refusal(Words.Get(Term.ProgramLibraries, string.Join(", ", missing.Select(static library => library.Files[0])),
            "sudo apt install " + string.Join(" ", missing.Select(static library => library.Package))));
    }
}
