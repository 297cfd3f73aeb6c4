namespace Lumo.Game.Gameplay;

/// <summary>What the balloon machine looks like, and how its balloons fly.</summary>
public static class BalloonGeneratorLook
{
    private const float WaitSeconds = 3.2f, SleepSeconds = 3.4f, ShotSeconds = 0.25f, Height = 1.5f, Speed = 8.5f;

    private static readonly Part Trumpet = new("Trumpet"), Face = new("Face"), ClosedFace = new("ClosedFace");

    public static readonly Vector2 Mouth = new(0.415f, 0.06f);

    public static readonly (Clip Awake, Clip Asleep) Clips = (
        new("BalloonGeneratorWaits", WaitSeconds, loops: true)
        {
            { Trumpet, Moves.Angle, (0, 0), (0.8f, 3), (2.4f, -3), (WaitSeconds, 0) },
            { Face, Moves.Active, (0, 1) },
            { ClosedFace, Moves.Active, (0, 0) },
            { AnimatedItem.Whole, new Squash((0, 1), (1.6f, 1.015f), (WaitSeconds, 1)) },
        },
        new("BalloonGeneratorSleep", SleepSeconds, loops: true)
        {
            { Face, Moves.Active, (0, 0) },
            { ClosedFace, Moves.Active, (0, 1) },
            { Trumpet, Moves.Angle, (0, -8), (1.5f, -12), (SleepSeconds, -8) },
            { AnimatedItem.Whole, new Squash((0, 1), (1.5f, 0.965f), (SleepSeconds, 1)) },
        });

    private static readonly Clip Shoots = new("BalloonGeneratorThrow", 0.55f)
    {
        { AnimatedItem.Whole, new Squash((0, 1), (0.08f, 0.8f, Ease.OutQuad), (0.18f, 1.14f), (0.3f, 0.93f), (0.42f, 1.03f), (0.55f, 1)) },
        { Trumpet, Moves.Angle, (0, 0), (0.08f, -16, Ease.OutQuad), (0.17f, 14), (0.32f, -6), (0.55f, 0) },
        { Trumpet, Moves.Scale, (0, 1), (0.08f, 0.86f), (0.17f, 1.25f, Ease.OutQuad), (0.32f, 0.96f), (0.55f, 1) },
    };

    private static readonly Template Pop = Debris.EffectAt("BalloonGeneratorShoots", new(0, 0.15f),
        Debris.Puff with { Delay = 0.07f, Bursts = [new(0, 4, 5)], Size = (0.3f, 0.5f) },
        Debris.Pieces with { Pictures = [Art.Effects.Star], Delay = 0.07f, Bursts = [new(0, 6, 7)], Size = (0.1f, 0.2f), Colors = [Debris.Gold, EffectColors.Pink, Color.White] });

    private static readonly Template Flight = new("BalloonFlight", static () => new SceneObject
    {
        new SortingGroup { Sorting = Sorting.Thrown },
        new SceneObject("Tail", at: new(0, -0.4f)) { new Sprite(Art.Items.BalloonTail) },
        new SceneObject("Balloon") { new Sprite(Art.Items.Balloon) { Order = 1 } },
    });

    public static readonly ItemResources Resources = new()
    {
        Template = new("BalloonGenerator", static () => new BalloonGeneratorItem
        {
            Figure =
            {
                new SceneObject("Trumpet", at: new(0.21f, -0.205f), part: Trumpet) { new Sprite(Art.Items.BalloonGeneratorTrumpet) },
                new SceneObject("Machine") { new Sprite(Art.Items.BalloonGenerator) { Order = 1 } },
                new SceneObject("Face", part: Face) { new Sprite(Art.Items.BalloonGeneratorFace) { Order = 2 } },
                new SceneObject("ClosedFace", part: ClosedFace, active: false) { new Sprite(Art.Items.BalloonGeneratorFaceAsleep) { Order = 2 } },
            },
        }.Build()),
        Hits = [new(AudioTag.ItemBalloonGenerator1, Pop) { Clip = Shoots }],
        Pools = [(Flight, 4)],
    };

    /// <summary>Shoots a balloon up and out, from where it sails to its cell.</summary>
    public static Tween Throw(Vector3 from, int side, Vector3 to)
    {
        var balloon = Flight.Spawn(from);
        balloon.LocalScale = Vector3.Zero;
        var top = from + new Vector3(0.7f * side, Height, 0);
        var way = to - top;
        // it rises a little more before it comes down
        var middle = top + way / 2 + new Vector3(0.3f * side, 1, 0) * (0.5f + way.Length() / 4);
        var seconds = (Vector3.Distance(top, middle) + Vector3.Distance(middle, to)) / Speed;
        return new Sequence().Of(balloon).After(0.07f)
            .Append(balloon.MoveTo(top, ShotSeconds).Ease(Ease.OutQuad))
            .Append(balloon.CurveTo(middle, to, seconds).Ease(Ease.InOutSine))
            .Insert(0, balloon.ScaleTo(new Vector3(0.8f, 1.15f, 1), ShotSeconds).Ease(Ease.OutQuad))
            .Insert(ShotSeconds, balloon.ScaleTo(new Vector3(1.08f, 0.94f, 1), 0.14f))
            .Insert(ShotSeconds + 0.14f, balloon.ScaleTo(1, 0.14f))
            .Insert(0, balloon.TurnTo(-16 * side, ShotSeconds))
            .Insert(ShotSeconds, balloon.TurnTo(way.X > 0 ? -14 : 14, seconds / 2).Ease(Ease.InOutSine))
            .Insert(ShotSeconds + seconds / 2, balloon.TurnTo(0, seconds / 2).Ease(Ease.InOutSine))
            .OnDone(balloon.Recycle);
    }

    [Showcase("BalloonGenerator")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.BalloonGenerator1, ("balloongoal", 6), "oooooo", "oxoooo", "oooxoo", "oooooo");
}
