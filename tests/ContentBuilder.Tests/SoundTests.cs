using Lumo.ContentBuilder.Sounds;
using Raylib_cs;

namespace Lumo.ContentBuilder.Tests;

public class SoundTests : Workshop
{
    private const string Instruments = """
        instrument hum
          tone 1  attack 0.01  release 0.3
        instrument bell  # rings on after the note
          mode 1  gain 1  ring 2

        """;

    public static TheoryData<string> Faults => new()
    {
        "sound A\n  0 harp C5",
        "sound A\n  soon hum C5",
        "sound A\n  0 hum C5 laud 0.5",
        "sound A\n  0 hum C5 loud",
        "sound A  length 0.5\n  0 hum C5 C5 every 0.6",
        "instrument hum\n  mode 1",
        "instrument b\n  drum 1",
        "instrument b\n  mode 0",
        "tune A\n  0 hum C5",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    b | C5 |\n  play one",
        "song A\n  part a hum C4\n  section one\n    chords | Hm |\n    a | C5 |\n  play one",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    a | C5 [D5 |\n  play one",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    a | C5 q |\n  play one",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    a | C5 |\n  play two",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    a | C5 |",
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_fault_names_its_file_and_line(string recipe)
    {
        Write("content/sounds/all.txt", Instruments + recipe);
        var fault = Assert.Throws<ContentFault>(() => SoundBuild.Jobs(At("content")));
        Assert.Matches(@"all\.txt\([5-9]|1\d\): error: ", fault.Message);
    }

    /// <summary>The note rings on beyond the end of the bar, so that a cut or a gap where the loop closes would be heard as a click.</summary>
    [Fact]
    public void A_song_loops_without_a_seam()
    {
        Write("content/sounds/all.txt", Instruments + "song Loop  tempo 120\n  part a bell C4\n  section one\n    chords | C |\n    a | . A4 . A4 |\n  play one");
        var song = Decode(Assert.Single(SoundBuild.Jobs(At("content"))).Make());
        Assert.Equal(2 * Stereo.Rate, song.Length);

        // A smooth tone hardly bends from one sample to the next; a cut makes a corner.
        float Corner(int at) => Math.Abs(song.Left[at % song.Length] - 2 * song.Left[(at + 1) % song.Length] + song.Left[(at + 2) % song.Length]);
        Assert.InRange(Enumerable.Range(song.Length - 100, 200).Max(Corner), 0, song.Left[^1000..].Max() / 20);
    }

    /// <summary>Looks at the sounds that the build has made for the game.</summary>
    [Fact]
    public void Sounds_begin_at_once_and_are_equally_loud()
    {
        var files = Directory.GetFiles(Path.Combine(ContentFolder.Find(), "sounds"), "*.ogg", SearchOption.AllDirectories);
        Assert.NotEmpty(files);
        Assert.All(files, file =>
        {
            var sound = Decode(File.ReadAllBytes(file));
            var peak = Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs));
            Assert.InRange(peak, 0.02f, 0.97f);
            Assert.InRange(Array.FindIndex(sound.Left, value => Math.Abs(value) > peak / 200), 0, Stereo.Samples(0.01));
            // Frequent sounds are softer than the rest, blasts louder.
            Assert.InRange(Ear.Loudest(sound), -28, -14);
        });
    }

    private static unsafe Stereo Decode(byte[] ogg)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var wave = Raylib.LoadWaveFromMemory(".ogg", ogg);
        Assert.Equal((2u, (uint)Stereo.Rate, 16u), (wave.Channels, wave.SampleRate, wave.SampleSize));
        var samples = new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2);
        var sound = new Stereo((int)wave.SampleCount);
        for (var i = 0; i < sound.Length; i++)
        {
            sound.Left[i] = samples[2 * i] / 32768f;
            sound.Right[i] = samples[2 * i + 1] / 32768f;
        }
        Raylib.UnloadWave(wave);
        return sound;
    }
}
