using BenchmarkDotNet.Attributes;

namespace Lumo.Benchmarks;

/// <summary>What new words on a label cost: finding their lines, and painting them.</summary>
[MemoryDiagnoser]
public class TextBenchmarks
{
    private const float Density = 100;

    private readonly World _world = new();
    private readonly Text _text = new() { Size = 4.4f, Box = new(6, 1.2f), Wraps = true, Fits = true };
    private int _turn;

    /// <summary>A second ending makes it new words each time, whose letters are known.</summary>
    [Params("1,234", "You have won every single level, and all of them twice. What a journey!", "你已通过所有关卡，来和其他冠军一较高下吧，看看谁能登上榜首")]
    public string Words { get; set; } = "";

    [Benchmark(Description = "finding the lines")]
    public float Arrange()
    {
        using var _ = _world.Bind();
        _text.Words = Words + (_turn++ % 2 == 0 ? "!" : "?");
        return _text.WordsWidth;
    }

    [Benchmark(Description = "and painting")]
    public Picture? Paint()
    {
        using var _ = _world.Bind();
        _text.Words = Words + (_turn++ % 2 == 0 ? "!" : "?");
        return _text.Render(Density);
    }
}
