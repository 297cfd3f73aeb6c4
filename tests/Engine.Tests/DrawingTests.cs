using System.Numerics;

namespace Lumo.Engine.Tests;

public class DrawingTests : WorldTest
{
    private readonly Canvas _canvas = new();
    private readonly Dictionary<Texture, string> _names = [];

    public DrawingTests() => new SceneObject { new Camera { HalfHeight = 10 } }.Enter();

    [Fact]
    public void Later_ones_cover_earlier_ones_by_layer_order_depth_and_age()
    {
        var (back, front) = (new Layer(0, "back"), new Layer(1, "front"));
        var thing = new SceneObject
        {
            Sprite("1st"),
            Sprite("2nd"),
            Sprite("front", front, -5),
            Sprite("high", back, 5),
            new SceneObject(z: 1) { Sprite("far") },
            new SceneObject(z: -1) { Sprite("near") },
        }.Enter();
        Assert.Equal("far 1st 2nd near high front", Drawn());

        thing.Get<Sprite>()!.Order = 6;
        Assert.Equal("far 2nd near high 1st front", Drawn());
        thing.Children[0].LocalPosition = new(0, 0, -2);
        Assert.Equal("2nd near far high 1st front", Drawn());
        thing.Children[1].Active = false;
        Assert.Equal("2nd far high 1st front", Drawn());
    }

    [Fact]
    public void Families_sort_as_one_also_inside_each_other()
    {
        var card = new SceneObject
        {
            new SortingGroup { Order = 2 },
            Sprite("card", order: 0),
            new SceneObject { new SortingGroup { Order = -1 }, Sprite("gem", order: 50), Sprite("rim", order: -50) },
            Sprite("name", order: 9),
        }.Enter();
        _ = new SceneObject { Sprite("above", order: 3), Sprite("below", order: 1) }.Enter();
        Assert.Equal("below rim gem card name above", Drawn());

        card.Get<SortingGroup>()!.Order = 4;
        Assert.Equal("below above rim gem card name", Drawn());
        var gem = card.Children[0];
        gem.SetParent(null);
        Assert.Equal("rim gem below above card name", Drawn());
        card.Get<SortingGroup>()!.Enabled = false;
        Assert.Equal("rim gem card below above name", Drawn());
    }

    [Fact]
    public void Cameras_show_their_own_layers_and_the_first_one_the_rest()
    {
        var loading = new Layer(5, "loading");
        _ = new SceneObject { Sprite("scene"), Sprite("curtain", loading) }.Enter();
        var camera = new SceneObject { new Camera { Layers = [loading], Depth = 1, HalfHeight = 5 } }.Enter();
        Assert.Equal("scene curtain", Drawn());
        var (scene, curtain) = (_canvas.Vertices[0].Place, _canvas.Vertices[^1].Place);
        Assert.True(MathF.Abs(curtain.X) > MathF.Abs(scene.X) * 1.9f);
        camera.Active = false;
        Assert.Equal("scene curtain", Drawn());
        Assert.Equal(MathF.Abs(_canvas.Vertices[0].Place.X), MathF.Abs(_canvas.Vertices[^1].Place.X));
    }

    [Fact]
    public void Masks_cut_what_is_below_them_and_follow_changes()
    {
        var mask = new Mask(10, 4);
        _ = new SceneObject
        {
            Sprite("free"),
            new SceneObject(at: new(0, 5)) { mask, Sprite("cut"), new SceneObject { new Mask(2, 100), Sprite("cut twice") } },
        }.Enter();
        Drawn();
        Assert.Equal(new Area(0, 0, 1, 1), _canvas.Batches[0].Cut);
        // the camera shows 20 units from top to bottom
        Near(0.65f, 0.85f, _canvas.Batches[1].Cut);
        Near(0.65f, 0.85f, _canvas.Batches[2].Cut);
        Assert.Equal(2 / 11.25f, _canvas.Batches[2].Cut.Width, 0.001f);

        mask.Size = new(10, 2);
        Drawn();
        Near(0.7f, 0.8f, _canvas.Batches[1].Cut);

        static void Near(float from, float to, Area cut) => Assert.True(MathF.Abs(from - cut.Y) + MathF.Abs(to - cut.Top) < 0.001f, $"{cut}");
    }

    [Fact]
    public void A_dark_sheet_covers_all_but_its_holes()
    {
        var sheet = new SceneObject { new DarkSheet() }.Enter();
        var middle = new SceneObject { new Hole() };
        sheet.Add(middle);
        sheet.Add(new SceneObject(at: new(1, 0)) { new Hole() });
        sheet.Add(new SceneObject(at: new(1, 1)) { new Hole(1, 1.5f) });
        Drawn();
        foreach (var (x, y, dark) in new[]
                 {
                     (0f, 0f, false), (0.5f, 0f, false), (1, 0.5f, false), (1.4f, 1.3f, false), (0.49f, 0, false),
                     (0, 1, true), (-1, 0, true), (3, 1, true), (5, 9, true), (-5, -9, true), (1, 1.8f, true),
                 })
            Assert.True(IsCovered(new(x, y)) == dark, $"({x}, {y}) should be {(dark ? "dark" : "open")}");
        // round where the opening ends, straight where it goes on
        Assert.True(IsCovered(new(-0.49f, 0.49f)));
        Assert.False(IsCovered(new(0.51f, -0.49f)));

        middle.Active = false;
        Drawn();
        Assert.True(IsCovered(new(0, 0)));
    }

    [Fact]
    public void Stretched_pictures_keep_their_edges_and_margins()
    {
        // 4 x 4 units of which a half on each side is empty; edges of one unit
        var picture = new Picture
        {
            Name = "panel",
            Texture = new Texture("panel.png", 300, 300),
            Source = new(0, 0, 300, 300),
            Bounds = new(-1.5f, -1.5f, 3, 3),
            Frame = new(-2, -2, 4, 4),
            Slice = Edges.All(1),
        };
        var sprite = new Sprite(picture) { Size = new(10, 4) };
        _ = new SceneObject { sprite }.Enter();
        Drawn();
        Assert.Equal(9 * 6, _canvas.Vertices.Length);
        var places = _canvas.Vertices.ToArray().Select(vertex => (X: vertex.Place.X * 5.625f, vertex.Texel.X)).Distinct().Order().ToList();
        Assert.Equal([-4.5f, -3.5f, 3.5f, 4.5f], places.Select(place => MathF.Round(place.X, 3)));
        Assert.Equal([0, 0.333f, 0.667f, 1], places.Select(place => MathF.Round(place.Item2, 3)));

        // with less room than the middle takes it hides a part of itself, and nothing is pressed together
        sprite.Size = new(3.5f, 4);
        Drawn();
        Assert.All(_canvas.Vertices.ToArray().Chunk(6), part =>
            Assert.Equal(3 * (part.Max(static vertex => vertex.Texel.X) - part.Min(static vertex => vertex.Texel.X)),
                5.625f * (part.Max(static vertex => vertex.Place.X) - part.Min(static vertex => vertex.Place.X)), 0.001f));

        // with less room than the edges need they share it, and without edges everything stretches
        sprite.Size = new(2, 4);
        Drawn();
        Assert.Equal(0.5f, _canvas.Vertices.ToArray().Max(vertex => vertex.Place.X) * 5.625f, 0.001f);
        sprite.Picture = Picture.White;
        Drawn();
        Assert.Equal((6, 1f), (_canvas.Vertices.Length, MathF.Round(_canvas.Vertices.ToArray().Max(vertex => vertex.Place.X) * 5.625f, 3)));
    }

    [Fact]
    public void Between_two_steps_things_are_on_their_way_unless_they_leap()
    {
        World.Drawing.IsWatched = true;
        var spark = new ParticleRecipe { Pictures = [Picture.White], Speed = 60, Rate = 0, Bursts = [new(0, 1, 1)], Trails = true };
        var walks = new SceneObject { Sprite("walks") }.Enter();
        var leaps = new SceneObject(at: new(0, 8)) { Sprite("leaps") }.Enter();
        _ = new SceneObject { new Particles(spark) }.Enter();
        Canvas before = new(), between = new();
        World.Drawing.Paint(before);
        Step();
        walks.LocalPosition = new(0, 2, 0);
        leaps.LocalPosition = new(0, -8, 0);
        _ = new SceneObject(at: new(3, 0)) { Sprite("new") }.Enter();
        World.Drawing.Paint(_canvas);
        between.PaintBetween(before, _canvas, 0.25f);

        Assert.Equal(_canvas.Vertices.Length, between.Vertices.Length);
        Assert.Equal([0.5f, -8, 0], new[] { 0, 6, 18 }.Select(first => MathF.Round(MiddleOf(between, first).Y, 3)));
        var flown = MiddleOf(_canvas, 12) - MiddleOf(before, 12);
        Assert.Equal(1, flown.Length(), 0.001f);
        Assert.Equal(0.25f, (MiddleOf(between, 12) - MiddleOf(before, 12)).Length(), 0.001f);

        static Vector2 MiddleOf(Canvas canvas, int first) =>
            (canvas.Vertices[first].Place + canvas.Vertices[first + 2].Place) / 2 * new Vector2(5.625f, 10);
    }

    [Fact]
    public void Many_sprites_make_few_batches_and_idle_ones_no_garbage()
    {
        var texture = new Texture("atlas.png", 100, 100);
        var board = new SceneObject().Enter();
        for (var i = 0; i < 500; i++)
            board.Add(new SceneObject(at: new(i % 10 - 5, i / 10 % 10)) { new Sprite(Picture.Whole("cube", texture)), new Particles(Dust) });
        for (var i = 0; i < 5; i++) Frame();
        Assert.True(_canvas.Batches.Length <= 2, $"{_canvas.Batches.Length} batches");

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Frame()
        {
            World.Step();
            World.Drawing.Paint(_canvas);
        }
    }

    private static readonly ParticleRecipe Dust = new() { Pictures = [Picture.White], Rate = 0 };

    /// <summary>Names of what is drawn, from the back to the front.</summary>
    private string Drawn()
    {
        World.Drawing.Paint(_canvas);
        return string.Join(' ', _canvas.Batches.ToArray().Select(batch => _names.GetValueOrDefault(batch.Texture, "?")));
    }

    private Sprite Sprite(string name, Layer layer = default, int order = 0)
    {
        var texture = new Texture($"{name}.png", 100, 100);
        _names[texture] = name;
        return new Sprite(Picture.Whole(name, texture)) { Layer = layer, Order = order };
    }

    private bool IsCovered(Vector2 world)
    {
        var at = world / new Vector2(5.625f, 10);
        var vertices = _canvas.Vertices;
        for (var i = 0; i < vertices.Length; i += 3)
        {
            var (a, b, c) = (vertices[i].Place, vertices[i + 1].Place, vertices[i + 2].Place);
            var (ab, bc, ca) = (Side(a, b), Side(b, c), Side(c, a));
            if (ab >= 0 && bc >= 0 && ca >= 0 || ab <= 0 && bc <= 0 && ca <= 0) return true;
        }
        return false;

        float Side(Vector2 from, Vector2 to) => (to.X - from.X) * (at.Y - from.Y) - (to.Y - from.Y) * (at.X - from.X);
    }
}
