using System.Xml.Linq;

namespace Lumo.ContentBuilder;

/// <summary>The parts in "kit" and "landscape" that every picture may refer to by id.</summary>
public sealed class SharedArt
{
    public static readonly string[] Folders = ["kit", "landscape"];

    private readonly List<ArtFile> _files = [];

    private SharedArt() { }

    /// <summary>Reads the shared folders below the folder of all art.</summary>
    public static SharedArt Load(string artFolder)
    {
        var shared = new SharedArt();
        foreach (var folder in Folders.Select(name => Path.Combine(artFolder, name)).Where(Directory.Exists))
            foreach (var path in Directory.GetFiles(folder, "*.svg").Order(StringComparer.Ordinal))
                shared._files.Add(ArtFile.Load(path));
        return shared;
    }

    /// <summary>The element that an id means when written in a file: the file's own comes first.</summary>
    public (ArtFile File, XElement Element)? Find(string id, ArtFile writtenIn)
    {
        if (writtenIn.Find(id) is { } own) return (writtenIn, own);
        foreach (var file in _files)
            if (file.Find(id) is { } element) return (file, element);
        return null;
    }
}
