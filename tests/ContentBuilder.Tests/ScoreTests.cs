using Lumo.ContentBuilder.Sounds;
using Lumo.ContentBuilder.Sounds.Paper;

namespace Lumo.ContentBuilder.Tests;

public class ScoreTests
{
    /// <summary>Lengths in quarters of an eighth note; "r" is a rest, "~" a tie.</summary>
    [Theory]
    [InlineData("4/4", "C5 - - E5 - - G5 -", "12 4~ 8 8")]
    [InlineData("4/4", ". G5 . . C5 . [D5 E5] .", "r4 4 r8 4 r4 2 2 r4")]
    [InlineData("4/4", "C5+E5", "32")]
    [InlineData("3/4", "C5 - E5", "16 8")]
    [InlineData("6/8", "C5 - E5 G5 . .", "8 4 4 r8")]
    [InlineData("6/8", "C5 - - - E5 -", "12~ 4 8")]
    [InlineData("6/8", ". . . C5 - -", "r12 12")]
    public void A_bar_is_written_so_that_its_beats_can_be_seen(string metre, string bar, string signs)
    {
        var song = Read($"song A  metre {metre}", bar);
        Assert.Equal(signs, string.Join(' ', Sign.Write(song.Strikes, 0, song.Metre).Select(sign => (sign.IsRest ? "r" : "") + sign.Length + (sign.Tied ? "~" : ""))));
    }

    [Theory]
    [InlineData("G4 A4 B4 C5 D5 E5 F#5", 1, "F#5")]
    [InlineData("F4 G4 A4 Bb4 C5 D5 E5", -1, "Bb4")]
    [InlineData("C4 D4 E4 F4 G4 A4 B4 C5 Bb4", 0, "Bb4")]
    public void A_song_stands_in_the_key_that_needs_the_fewest_signs(string notes, int sharps, string changed)
    {
        var key = KeySignature.Of([.. Read("song A", notes).Strikes.SelectMany(strike => strike.Pitches)]);
        Assert.Equal(sharps, key.Sharps);
        Assert.True(Pitch.TryRead(changed, out var pitch));
        var (step, change) = key.Spell(pitch);
        Assert.Equal(changed, $"{"CDEFGAB"[step % 7]}{(change > 0 ? "#" : "b")}{step / 7}");
    }

    private static SongRecipe Read(string head, string bar)
    {
        string[] text = ["instrument hum", "  tone 1", head, "  part a hum C4", "  section one", "    chords | C |", $"    a | {bar} |", "  play one"];
        var blocks = Block.Read("all.txt", text).ToList();
        var hum = InstrumentReader.Read(blocks[0]);
        return new SongRecipe(blocks[1], line => line.Take("an instrument") == "hum" ? hum : throw line.Error("unknown"));
    }
}
