namespace Lumo.Levels;

/// <summary>Something wrong with a level, said in one line that names its file.</summary>
public sealed class LevelFault(string file, string what, int line = 0)
    : Exception(line == 0 ? $"{file}: {what}" : $"{file}({line}): {what}")
{
    public string What => what;
    public int Line => line;
}
