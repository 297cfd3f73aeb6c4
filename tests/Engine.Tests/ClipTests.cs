namespace Lumo.Engine.Tests;

public class ClipTests : WorldTest
{
    private static readonly Part Lid = new("lid");

    private static readonly Clip Open = new("Open", 0.5f)
    {
        { Lid, Moves.Angle, (0, 0), (0.5f, 90, Ease.Linear) },
        { 0, "begins" },
        { 0.25f, "creaks" },
    };

    private static readonly Clip Sway = new("Sway", 1, loops: true) { { Lid, Moves.X, (0, 0), (0.5f, 1, Ease.Linear), (1, 0, Ease.Linear) } };

    private readonly List<string> _heard = [];
    private readonly SceneObject _lid = new(part: Lid);
    private readonly Animator _animator = new(Open, Sway);

    public ClipTests()
    {
        _ = new SceneObject("box") { _animator, new SceneObject { _lid } }.Enter();
        _animator.Happened += _heard.Add;
        _animator.Completed += clip => _heard.Add(clip.Name + " ended");
    }

    [Fact]
    public void A_clip_moves_its_parts_tells_its_events_and_ends_once()
    {
        _animator.Play("Open");
        Assert.Equal(["begins"], _heard);
        Seconds(0.25);
        Assert.Equal(45, _lid.LocalAngle, 0.5);
        Seconds(1);
        Assert.Equal(90, _lid.LocalAngle);
        Assert.Equal(["begins", "creaks", "Open ended"], _heard);
        Assert.False(_animator.IsPlaying);
        Assert.Throws<ArgumentException>(() => _animator.Play("Close"));
    }

    [Fact]
    public void A_clip_can_take_over_gently_from_the_one_before()
    {
        _animator.Blend = 0.2f;
        _animator.Play("Open", from: 1);
        Seconds(0.3);
        _animator.Play("Sway");
        Assert.Equal(90, _lid.LocalAngle);
        Seconds(0.1);
        Assert.Equal(45, _lid.LocalAngle, 3);
        Seconds(0.4);
        Assert.Equal((0, 1), (_lid.LocalAngle, MathF.Round(_lid.LocalPosition.X, 1)));
    }
}
