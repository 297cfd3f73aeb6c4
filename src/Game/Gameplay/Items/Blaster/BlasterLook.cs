namespace Lumo.Game.Gameplay;

/// <summary>What blasters look like. All of it is drawn for one that points up; the ship turns as a whole.</summary>
public static class BlasterLook
{
    /// <summary>The lower end of the tank, seen from the middle of the ship.</summary>
    private const float TankFloor = -0.42f;

    private static readonly Part Hull = new("Hull"), Flame = new("Flame");

    private static readonly (Picture Fins, Picture Nose, Picture Badge, Color Fuel)[] Paints =
    [
        (Art.Items.BlasterYellowFins, Art.Items.BlasterYellowNose, Art.Items.BlasterYellowBadge, new(0.8901961f, 0.77254903f, 0.18039216f)),
        (Art.Items.BlasterRedFins, Art.Items.BlasterRedNose, Art.Items.BlasterRedBadge, new(0.9843137f, 0.09803922f, 0.16470589f)),
        (Art.Items.BlasterBlueFins, Art.Items.BlasterBlueNose, Art.Items.BlasterBlueBadge, new(0.18039216f, 0.5529412f, 0.8392157f)),
        (Art.Items.BlasterGreenFins, Art.Items.BlasterGreenNose, Art.Items.BlasterGreenBadge, new(0.29411766f, 0.76862746f, 0.15294118f)),
        (Art.Items.BlasterPurpleFins, Art.Items.BlasterPurpleNose, Art.Items.BlasterPurpleBadge, new(0.69803923f, 0.13333334f, 0.73333335f)),
    ];

    public static readonly Clip Idle = new("BlasterIdle", 2.4f, loops: true)
    {
        { Hull, Moves.Y, (0, 0), (1.2f, 0.025f), (2.4f, 0) },
    };

    /// <summary>A cube arrives.</summary>
    public static readonly Reaction Fills = new(AudioTag.ItemBlaster1, Debris.PaintedEffect("BlasterFills",
        [Debris.Light with { Size = 1.5f, Life = 0.16f }, Debris.Drops with { Bursts = [new(0, 6, 7)], Speed = (2, 4), Size = (0.08f, 0.16f), Area = new(0.1f) }],
        Debris.Sparkles with { Bursts = [new(0, 2, 3)] }))
    {
        Clip = new("BlasterCollectAnimation", 0.3f)
        {
            { Hull, Moves.ScaleY, (0, 1), (0.05f, 0.93f, Ease.OutQuad), (0.14f, 1.05f), (0.22f, 0.99f), (0.3f, 1) },
            { Hull, Moves.ScaleX, (0, 1), (0.05f, 1.08f, Ease.OutQuad), (0.14f, 0.96f), (0.22f, 1.01f), (0.3f, 1) },
        },
    };

    /// <summary>It trembles on its flame, crouches and goes.</summary>
    public static readonly Reaction Launches = new(AudioTag.ItemBlaster2, Debris.Effect("BlasterLaunches",
        Debris.Puff with { Bursts = [], Duration = 0.5f, Rate = 40, Speed = (1.5f, 4), Size = (0.6f, 1.1f), Area = new(0.5f), Life = (0.4f, 0.7f) },
        Debris.Light with { Size = 4, Life = 0.5f, Colors = [Debris.Gold] },
        Debris.Sparks with { Bursts = [], Duration = 0.5f, Rate = 40, Area = new(0.4f) }))
    {
        Lifts = true,
        Clip = new("BlasterLaunchAnimation", 0.62f)
        {
            { Flame, Moves.Active, (0, 1) },
            { Flame, Moves.ScaleY, (0, 0.2f), (0.1f, 0.8f), (0.18f, 0.55f), (0.26f, 0.9f), (0.34f, 0.6f), (0.44f, 1), (0.54f, 1.7f, Ease.OutQuad) },
            { Hull, Moves.X, (0, 0), (0.05f, 0.03f), (0.1f, -0.03f), (0.15f, 0.035f), (0.2f, -0.035f), (0.25f, 0.04f), (0.3f, -0.04f), (0.35f, 0.04f), (0.4f, -0.03f), (0.46f, 0) },
            { Hull, Moves.ScaleY, (0, 1), (0.4f, 0.84f), (0.52f, 1.16f, Ease.OutQuad), (0.62f, 1.08f) },
            { Hull, Moves.ScaleX, (0, 1), (0.4f, 1.14f), (0.52f, 0.9f, Ease.OutQuad), (0.62f, 0.94f) },
        },
    };

    public static readonly ItemResources Resources = new()
    {
        Template = new("Blaster", Build),
        Pools = [(CollectorFlight.Template, 10)],
    };

    private static SceneObject Build()
    {
        var (fuel, fins, nose, badge) = (new Sprite(Art.Items.BlasterGauge) { Order = 2 }, new Sprite { Order = 4 }, new Sprite { Order = 5 }, new Sprite { Order = 6 });
        var gauge = new SceneObject("Gauge", at: new(0, TankFloor)) { new SceneObject("Fuel", at: new(0, -TankFloor)) { fuel } };
        var ship = new SceneObject("Ship")
        {
            new SceneObject("Hull", part: Hull)
            {
                new SceneObject("Flame", at: new(0, -0.86f), part: Flame, active: false)
                {
                    new Sprite(Art.Items.BlasterFlame),
                    new Particles(BlastEffects.TrailSmoke with { Rate = 90, Size = (0.6f, 1) }),
                    new Particles(BlastEffects.TrailStars with { Rate = 90 }),
                },
                new SceneObject("Body") { new Sprite(Art.Items.Blaster) { Order = 1 } },
                gauge,
                new SceneObject("Glass") { new Sprite(Art.Items.BlasterWindow) { Order = 3 } },
                new SceneObject("Fins") { fins },
                new SceneObject("Nose") { nose },
                new SceneObject("Badge") { badge },
            },
        };
        return new BlasterItem(ship, gauge, Paint) { Picture = { ship } }.Build();

        // in the colour of the cubes that it takes
        void Paint(MatchType color) => (fins.Picture, nose.Picture, badge.Picture, fuel.Color) = Paints[(int)color];
    }

    [Showcase("Blaster")]
    private static void Show(IItemStage stage) => stage.ShowCollectors(7, static (x, y) => (x, y) switch
    {
        (1, 0) => Tile(MatchType.Yellow, Direction.Up),
        (5, 5) => Tile(MatchType.Blue, Direction.Down),
        (0, 3) => Tile(MatchType.Red, Direction.Right),
        (5, 3) => Tile(MatchType.Purple, Direction.Left),
        (1, 1) or (5, 6) or (1, 3) or (6, 3) => new() { Id = (int)TiledEditorId.Empty },
        _ => null,
    });

    private static TiledObjectMetaData Tile(MatchType color, Direction way) => new()
    {
        Id = (int)TiledEditorId.BlasterYellowUp,
        Properties =
        {
            new() { Key = "matchtype", Value = $"{(int)color}" },
            new() { Key = "direction", Value = $"{(int)way}" },
            new() { Key = "capacity", Value = "8" },
        },
    };
}
