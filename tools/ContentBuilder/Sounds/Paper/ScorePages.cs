using SkiaSharp;

namespace Lumo.ContentBuilder.Sounds.Paper;

/// <summary>Writes a song down as musicians read it: four or eight bars a line, with everyone who plays in them.</summary>
public static class ScorePages
{
    /// <summary>Pixels between two lines of a staff. All other lengths are counted in these.</summary>
    private const float Scale = 8;

    private const float Width = 210, Height = 297, Margin = 10, Head = 22;

    public static void Write(string contentFolder, string name, string outFolder)
    {
        var song = SoundBuild.Read(contentFolder).OfType<SongRecipe>().FirstOrDefault(song => song.Name == name)
            ?? throw new ContentFault(name, "there is no song or jingle of that name");
        var key = KeySignature.Of([.. song.Strikes.SelectMany(strike => strike.Pitches)]);
        var bars = song.Metre.Count * 4 / song.Metre.Unit > 3 ? 4 : 8;

        var page = 0;
        SKSurface? surface = null;
        float y = 0;
        foreach (var passage in song.Passages)
        {
            for (var from = 0; from < passage.Bars; from += bars)
            {
                var count = Math.Min(bars, passage.Bars - from);
                var staves = song.Parts.Select(part => new Staff(song, part, key, passage.Start + from, count)).Where(staff => !staff.IsEmpty).ToList();
                var height = staves.Sum(staff => staff.Above + 4 + staff.Below) + 6;
                if (surface == null || y + height > Height - Margin) Turn();
                using var ink = new Ink(surface!.Canvas);
                DrawLine(ink, staves, passage, from, count, bars, y);
                y += height;
            }
        }
        Save();

        void Turn()
        {
            Save();
            surface = SKSurface.Create(new SKImageInfo((int)(Width * Scale), (int)(Height * Scale)));
            surface.Canvas.Clear(SKColors.White);
            surface.Canvas.Scale(Scale);
            y = Margin;
            if (++page > 1) return;
            using var ink = new Ink(surface.Canvas);
            var tempo = song.Bars * song.Metre.Beats * 60 / song.Length;
            ink.Words(song.Name, Margin, y + 2, 5, bold: true);
            ink.Words($"{song.Metre.Count}/{song.Metre.Unit}, {tempo:0} beats a minute", Margin, y + 6, 2.6f);
            y += 9;
        }

        void Save()
        {
            if (surface == null) return;
            using var image = surface.Snapshot();
            using var data = image.Encode(SKEncodedImageFormat.Png, 100);
            OutputFolder.Replace(Path.Combine(outFolder, $"{Path.GetFileName(name)}-{page}.png"), data.ToArray());
            surface.Dispose();
        }
    }

    private static void DrawLine(Ink ink, IReadOnlyList<Staff> staves, SongRecipe.Passage passage, int from, int count, int bars, float y)
    {
        var wide = (Width - 2 * Margin - Head) / bars;
        var ends = Enumerable.Range(0, count + 1).Select(bar => Margin + Head + bar * wide).ToArray();
        if (from == 0) ink.Words(passage.Name, Margin, y + 2.2f, 2.8f, bold: true);
        foreach (var (start, chord) in passage.Harmony)
            if (start >= from && start < from + count) ink.Words(chord, ends[0] + 1 + (float)(start - from) * wide, y + 2.2f, 2.2f);
        y += 3;
        var top = y + staves[0].Above;
        foreach (var staff in staves)
        {
            y += staff.Above;
            ink.Words(staff.Name, Margin, y + 2.6f, 1.9f);
            staff.Draw(ink, Margin + 12, y, ends);
            y += 4 + staff.Below;
        }
        ink.Line(Margin + 12, top, Margin + 12, y - staves[^1].Below, 0.2f);
    }
}
