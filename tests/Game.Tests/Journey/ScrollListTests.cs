using Lumo.Game.Core.Lists;

namespace Lumo.Game.Tests.Journey;

/// <summary>A list of 100 rows, of which 8 are seen.</summary>
public sealed class ScrollListTests : WorldTest
{
    private static readonly Template Row = new("Row", static () => new SceneObject { new Text() });

    private readonly VerticalScrollController _list = new() { ScrollArea = new Collider(6, 8) };
    private readonly PooledScrollController<int> _rows;

    public ScrollListTests()
    {
        new SceneObject("Camera") { new Camera { HalfHeight = 5 } }.Enter();
        new SceneObject("List") { _list.ScrollArea, _list }.Enter();
        World.Input.Move(World.Screen.Size / 2);
        _rows = new PooledScrollController<int>(_list, Row, 1, static (row, number) => row.Get<Text>()!.Words = number.ToString());
        _rows.UpdateDataProvider([.. Enumerable.Range(0, 100)]);
    }

    /// <summary>Each pull takes ten frames; the finger goes up for numbers above 0.</summary>
    [Theory]
    [InlineData(0.15f, 0, 0)]       // too short for a drag
    [InlineData(3, 3, 12)]          // flies on
    [InlineData(-3, 0, 0)]          // springs back from the start
    public void It_follows_the_finger_and_comes_to_rest_inside(float pull, float atLeast, float atMost)
    {
        Pull(pull);
        Seconds(4);
        Assert.InRange(_list.Position, atLeast - 0.01f, atMost + 0.01f);
    }

    [Fact]
    public void Only_rows_in_view_exist_and_each_shows_its_own_data()
    {
        foreach (var position in (float[])[0, 50, 92])
        {
            _list.ScrollTo(position);
            Step();
            Assert.InRange(_rows.Rows.Count, 8, 12);
            Assert.All(_rows.Rows, row => Assert.Equal(row.Key.ToString(), row.Value.Get<Text>()!.Words));
            Assert.Contains((int)position + 4, _rows.Rows.Keys);
        }
        Assert.Equal(4 - 7.5f, _rows.Rows[99].Position.Y, 0.01f);
    }

    [Fact]
    public void Wheel_and_keys_move_it_and_stop_at_its_ends()
    {
        World.Input.Turn(-2);
        Seconds(1);
        Assert.Equal(3, _list.Position, 0.01f);
        World.Input.Turn(9);
        Seconds(1);
        Assert.Equal(0, _list.Position, 0.01f);
        World.Input.Press(Key.PageDown);
        Seconds(1);
        Assert.InRange(_list.Position, 4, 8);
        // the wheel belongs to what lies under the mouse
        World.Input.Move(default);
        World.Input.Turn(9);
        Seconds(1);
        Assert.InRange(_list.Position, 4, 8);
    }

    [Fact]
    public void A_list_of_great_things_rests_on_one_of_them()
    {
        var places = new VerticalScrollController { ScrollArea = new Collider(6, 8), Step = 5 };
        new SceneObject("Places") { places.ScrollArea, places }.Enter();
        places.SetContentSize(100, shouldUpdateScrollLock: false);
        Pull(2);
        Seconds(4);
        var rest = places.Position;
        Assert.Equal(MathF.Max(5, MathF.Round(rest / 5) * 5), rest, 0.01f);
        World.Input.Turn(-1);
        Seconds(2);
        Assert.Equal(rest + 5, places.Position, 0.01f);
    }

    [Fact]
    public void A_locked_list_stands_still()
    {
        VerticalScrollController.LockAllScrolls();
        World.Input.Turn(-2);
        Pull(3);
        Assert.Equal(0, _list.Position);
        VerticalScrollController.UnlockAllScrolls();
        Pull(3);
        Assert.True(_list.Position > 1);
    }

    /// <summary>A dialog can open in the midst of a drag, and new rows can take the place of the list.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_pages_rest_during_a_drag_and_turn_again_however_it_ends(bool isCovered)
    {
        var pages = new Pages();
        _list.CurrentSwipeManager = pages;
        World.Input.Press(World.Screen.Size / 2);
        Step();
        World.Input.Move(World.Screen.Size / 3);
        Step();
        Assert.False(pages.CanTurn);
        if (isCovered) VerticalScrollController.InvalidateScrolls();
        else _list.Object.Destroy();
        Step();
        Assert.True(pages.CanTurn);
    }

    private sealed class Pages : ISwipeManager
    {
        public bool CanTurn { get; private set; } = true;

        public void EnableScroll(bool enabled) => CanTurn = enabled;
    }

    private void Pull(float distance)
    {
        var input = World.Input;
        input.Press(At(0));
        Step();
        for (var i = 1; i <= 10; i++)
        {
            input.Move(At(distance * i / 10));
            Step();
        }
        input.Release(At(distance));
        Step();

        Vector2 At(float y) => OnScreen(new(0, y));
    }
}
