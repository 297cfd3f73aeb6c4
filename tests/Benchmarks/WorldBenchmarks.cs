using BenchmarkDotNet.Attributes;

namespace Lumo.Benchmarks;

/// <summary>A crowded board: 1,000 sprites from one texture, 200 of them on the move.</summary>
[MemoryDiagnoser]
public class WorldBenchmarks
{
    private const int Sprites = 1000;
    private const int Moving = 200;

    private readonly World _world = new();
    private readonly Canvas _canvas = new();
    private readonly SceneObject _board = new("Board");

    public WorldBenchmarks()
    {
        using var _ = _world.Bind();
        var picture = Picture.Whole("cube", new Texture("atlas.png", 100, 100));
        new SceneObject { new Camera { HalfHeight = 20 } }.Enter();
        for (var i = 0; i < Sprites; i++)
            _board.Add(new SceneObject(at: new(i % 20 - 10, i / 20 % 20 - 10)) { new Sprite(picture) { Order = i % 20 } });
        _board.Enter();
        foreach (var thing in _board.Children[..Moving])
            thing.LocalMoveBy(new(1, 0), 1).Loop(-1, Repeat.BackAndForth);
        _world.Step();
        _world.Drawing.Paint(_canvas);
    }

    /// <summary>How many batches the last picture took.</summary>
    public int Batches => _canvas.Batches.Length;

    [Benchmark(Description = "one step")]
    public void Step() => _world.Step();

    [Benchmark(Description = "taking down a picture")]
    public void Paint() => _world.Drawing.Paint(_canvas);

    [Benchmark(Description = "the same after one sprite came to the front")]
    public void SortAndPaint()
    {
        using var _ = _world.Bind();
        var sprite = _board.Children[^1].Get<Sprite>()!;
        sprite.Order = sprite.Order == 5 ? 6 : 5;
        _world.Drawing.Paint(_canvas);
    }
}
