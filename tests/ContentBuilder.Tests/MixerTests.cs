using Lumo.ContentBuilder.Sounds;

namespace Lumo.ContentBuilder.Tests;

/// <summary>What players hear of a world, from a steady tone in an Ogg file.</summary>
public sealed class MixerTests : Workshop
{
    private const int Frame = Mixer.Rate / World.StepsPerSecond;
    private const float Hertz = 441, Soft = 0.1f;

    private readonly World _world;
    private readonly World.Binding _binding;
    private readonly Mixer _mixer;
    private readonly AudioSource _source = new();

    public MixerTests()
    {
        Write("content/soft.ogg", Tone(Soft, 1));
        Write("content/loud.ogg", Tone(0.7f, 1));
        Write("content/broken.ogg", [1, 2, 3]);
        _world = new World(new WorldOptions { ContentFolder = At("content") });
        _binding = _world.Bind();
        _mixer = new Mixer(_world);
        new SceneObject { _source }.Enter();
    }

    public override void Dispose()
    {
        _mixer.Dispose();
        _world.Dispose();
        _binding.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_song_goes_round_without_a_seam_and_fades_when_it_is_stopped()
    {
        _source.Clip = Sound("soft");
        _source.Loop = true;
        _source.Play();
        var heard = Hear(2.5);
        Assert.Equal(heard.Max(), heard[(Mixer.Rate - 100)..(Mixer.Rate + 100)].Max(), 0.01f);
        Assert.InRange(Steepest(heard[1000..]), 0, 1.1f * heard.Max() * 2 * MathF.PI * Hertz / Mixer.Rate);

        _source.Stop();
        var end = Hear(0.1);
        Assert.InRange(Steepest(end), 0, 1.1f * heard.Max() * 2 * MathF.PI * Hertz / Mixer.Rate);
        Assert.InRange(end[(Mixer.Rate / 50)..].Max(), heard.Max() / 4, heard.Max());
        Assert.Equal(0, end[(Mixer.Rate * 6 / 100)..].Max());
    }

    [Fact]
    public void A_higher_pitch_is_heard_as_such_and_ends_sooner()
    {
        _source.PlayOnce(Sound("soft"), 1, 1.5f);
        var heard = Hear(1);
        var turns = Enumerable.Range(1000, Mixer.Rate / 2).Count(at => heard[at - 1] < 0 && heard[at] >= 0);
        Assert.Equal(Hertz * 1.5f / 2, turns, 1.5f);
        Assert.NotEqual(0, heard[Mixer.Rate * 6 / 10]);
        Assert.Equal(0, heard[(Mixer.Rate * 7 / 10)..].Max());
    }

    [Fact]
    public void A_sound_has_its_own_share_of_the_volume()
    {
        _source.PlayOnce(Sound("soft"));
        var full = Hear(1.5).Max();
        _source.PlayOnce(Sound("soft") with { Volume = 0.5f });
        Assert.Equal(full / 2, Hear(1).Max(), 0.005f);
    }

    [Fact]
    public void However_much_sounds_at_once_the_mix_stays_below_full_scale_and_a_soft_sound_as_it_is()
    {
        _source.PlayOnce(Sound("soft"));
        var soft = Hear(1).Max();
        for (var i = 0; i < 8; i++) _source.PlayOnce(Sound("loud"));
        var loudness = new Loudness();
        var loud = Hear(1);
        loudness.Add([.. loud.SelectMany(static sample => new[] { sample, sample })]);
        Assert.InRange(loudness.Peak, -3, -1);
        // no corners as from a wave that is cut off
        Assert.InRange(Steepest(loud[1000..]), 0, 1.1f * 2 * MathF.PI * Hertz / Mixer.Rate);
        Hear(1);
        _source.PlayOnce(Sound("soft"));
        Assert.Equal(soft, Hear(1).Max(), 0.005f);
    }

    [Fact]
    public void A_damaged_sound_is_named()
    {
        _source.PlayOnce(Sound("broken"));
        Assert.Contains("broken.ogg", Assert.Throws<ContentException>(() => Hear(0.1)).Message);
    }

    private static Sound Sound(string name) => new(name, name + ".ogg", 1);

    private static byte[] Tone(float loud, int seconds)
    {
        var tone = new Stereo(seconds * Stereo.Rate);
        for (var i = 0; i < tone.Length; i++) tone.Left[i] = tone.Right[i] = loud * MathF.Sin(2 * MathF.PI * Hertz * i / Stereo.Rate);
        return OggFile.Write(tone);
    }

    private static float Steepest(float[] heard) => Enumerable.Range(1, heard.Length - 1).Max(at => MathF.Abs(heard[at] - heard[at - 1]));

    /// <summary>Lets time pass, and gives what the left ear hears.</summary>
    private float[] Hear(double seconds)
    {
        var heard = new List<float>();
        var samples = new float[2 * Frame];
        for (var frame = 0; frame < seconds * World.StepsPerSecond; frame++)
        {
            _world.Step();
            _mixer.Mix(samples);
            heard.AddRange(samples.Where(static (_, at) => at % 2 == 0));
        }
        return [.. heard];
    }
}
