namespace Lumo.ContentBuilder.Sounds;

/// <summary>Makes every sound and song of the game from the text files in content/sounds.</summary>
public static class SoundBuild
{
    /// <summary>Reads all recipes. Every file may use the instruments of every other.</summary>
    public static IReadOnlyList<Recipe> Read(string contentFolder)
    {
        var blocks = Directory.EnumerateFiles(Path.Combine(contentFolder, "sounds"), "*.txt", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .SelectMany(file => Block.Read(file, File.ReadLines(file)))
            .ToLookup(block => block.Kind);

        var instruments = new Dictionary<string, Instrument>();
        foreach (var block in blocks["instrument"])
        {
            var instrument = InstrumentReader.Read(block);
            if (!instruments.TryAdd(instrument.Name, instrument)) throw block.Head.Error($"there are two instruments \"{instrument.Name}\"");
        }

        var recipes = new Dictionary<string, Recipe>();
        foreach (var block in blocks.Where(kind => kind.Key != "instrument").SelectMany(kind => kind))
        {
            Recipe recipe = block.Kind switch
            {
                "sound" => new EffectRecipe(block, Find),
                "song" or "jingle" => new SongRecipe(block, Find),
                _ => throw block.Head.Error($"\"{block.Kind}\" is no instrument, sound, song or jingle"),
            };
            if (!recipes.TryAdd(recipe.Name, recipe)) throw block.Head.Error($"there are two sounds \"{recipe.Name}\"");
        }
        return [.. recipes.Values];

        Instrument Find(RecipeLine line)
        {
            var name = line.Take("an instrument");
            return instruments.GetValueOrDefault(name) ?? throw line.Error($"there is no instrument \"{name}\"");
        }
    }
}
