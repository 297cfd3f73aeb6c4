using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Lumo.Game;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>Listens to the messages of raylib, which tell of a missing display and nothing else does.</summary>
internal static unsafe class RaylibLog
{
    public static void Listen()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* text, sbyte* arguments)
    {
        var message = Marshal.PtrToStringUTF8((nint)text)!;
        if (!message.StartsWith("GLFW: Failed to initialize", StringComparison.Ordinal)) return;
        // raylib would go on and crash
        Notice.Write(Words.Get(Term.ProgramNoDisplay));
        Environment.Exit(1);
    }
}
