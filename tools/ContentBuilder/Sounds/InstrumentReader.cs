namespace Lumo.ContentBuilder.Sounds;

/// <summary>Reads the lines that describe an instrument.</summary>
public static class InstrumentReader
{
    public static Instrument Read(Block block)
    {
        var name = block.Head.Take("the instrument's name");
        var mallet = block.Head.Setting("mallet", 0.3);
        var width = block.Head.Setting("width", 0.2);
        var twin = block.Head.Setting("twin", 0);
        var release = block.Head.Setting("release", 0);
        var body = new Body(name, block.Head.Setting("body", 0));
        block.Head.End();

        var layers = new List<Layer>();
        var modes = new List<Mode>();
        foreach (var line in block.Lines)
        {
            switch (line.Take("a layer"))
            {
                case "mode":
                    modes.Add(new Mode(Tuning.Read(line), line.Setting("gain", 1), line.Positive("ring", 1), line.Setting("rise", 0)));
                    break;
                case "string":
                    modes.AddRange(ReadString(line));
                    break;
                case "tone":
                    layers.Add(ReadTone(line, body));
                    break;
                case "breath":
                    layers.Add(new Breath(Tuning.Read(line), ReadEnvelope(line), line.Setting("gain", 1), line.Positive("octaves", 1)));
                    break;
                default:
                    throw line.Error("a layer is a mode, a string, a tone or a breath");
            }
            line.End();
        }
        if (modes.Count > 0) layers.Add(new Bars(twin == 0 ? modes : [.. modes.SelectMany(mode => Twins(mode, twin))], mallet, width, release, body));
        return layers.Count > 0 ? new Instrument(name, block.Text, layers) : throw block.Head.Error($"{name} has no layers");
    }

    /// <summary>A plucked or struck string: overtones that are missing where it is touched, and die away the sooner the higher they are.</summary>
    private static IEnumerable<Mode> ReadString(RecipeLine line)
    {
        var tuning = Tuning.Read(line);
        var overtones = (int)line.Positive("overtones", 16);
        var touched = line.Setting("touched", 0.2);
        var stiff = line.Setting("stiff", 0.0001);
        var gain = line.Setting("gain", 1);
        var ring = line.Setting("ring", 2);
        var dull = line.Setting("dull", 0.5);
        return Enumerable.Range(1, overtones).Select(n => new Mode(
            tuning with { Value = tuning.Value * n * Math.Sqrt((1 + stiff * n * n) / (1 + stiff)) },
            gain * Math.Sin(n * Math.PI * touched) / n,
            ring / Math.Pow(n, dull)));
    }

    private static Tone ReadTone(RecipeLine line, Body body)
    {
        var tuning = Tuning.Read(line);
        var steepness = line.Setting("steep", 2);
        var overtones = line.Numbers("colour").Select(decibels => Math.Pow(10, decibels / 20)).ToArray();
        if (overtones.Length == 0)
            overtones = [.. Enumerable.Range(1, (int)line.Positive("overtones", 1)).Select(n => Math.Pow(n, -steepness))];
        if (line.Setting("hollow", 0) is > 0 and var hollow)
            for (var even = 1; even < overtones.Length; even += 2) overtones[even] *= 1 - hollow;
        var vibrato = new Vibrato(line.Setting("vibrato", 0), line.Setting("speed", 5.2));
        var life = new Life(line.Setting("sway", 0), line.Setting("swell", 0), line.Setting("bloom", 0), line.Setting("detune", 0), vibrato);
        return new Tone(tuning, ReadEnvelope(line), line.Setting("gain", 1), overtones, (int)line.Positive("voices", 1), life, body);
    }

    private static Envelope ReadEnvelope(RecipeLine line)
    {
        var ring = line.Setting("ring", 0);
        var release = line.Setting("release", ring > 0 ? 0 : 0.08);
        return ring > 0 || release > 0
            ? new Envelope(line.Setting("attack", 0.003), ring, release)
            : throw line.Error("it would never end; give it a ring or a release");
    }

    /// <summary>Two ways of the same swing that are nearly in tune. One is stronger, so that they beat but never fall silent.</summary>
    private static IEnumerable<Mode> Twins(Mode mode, double cents)
    {
        var apart = Math.Pow(2, cents / 1200);
        yield return mode with { Gain = mode.Gain * 0.74 };
        yield return mode with { Gain = mode.Gain * 0.26, Tuning = mode.Tuning with { Value = mode.Tuning.Value * apart } };
    }
}
