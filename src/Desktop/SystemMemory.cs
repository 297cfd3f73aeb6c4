using System.Runtime.InteropServices;

namespace Lumo.Desktop;

/// <summary>How the system lends memory to native libraries.</summary>
internal static partial class SystemMemory
{
    /// <summary>The option's number for <see cref="mallopt"/>.</summary>
    private const int MmapThreshold = -3;

    /// <summary>
    /// Pictures come and go by the megabyte, and on many threads. Linux keeps what they have used for each thread's next
    /// picture: some 300 MB after thirty places. Blocks from this size on go back at once.
    /// </summary>
    private const int LargeBlock = 1 << 20;

    public static void GiveBackLargeBlocks()
    {
        // other systems do so by themselves, and so do small Linuxes, whose library of this name lacks the option
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, nameof(mallopt), out _))
            mallopt(MmapThreshold, LargeBlock);
    }

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int option, int value);
}
