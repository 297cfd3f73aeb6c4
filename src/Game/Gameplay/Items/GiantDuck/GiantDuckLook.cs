namespace Lumo.Game.Gameplay;

/// <summary>What the giant duck looks like. It moves as the small ones do, only with more weight.</summary>
public static class GiantDuckLook
{
    private const float Foot = 0.85f;

    public static readonly Clip Idle = DuckLook.Waits("GiantDuckIdle", Foot, angle: 2.4f);
    public static readonly Clip Lands = DuckLook.Falls("GiantDuckLands", Foot, depth: 0.1f);

    /// <summary>What it stirs up when it lands.</summary>
    public static readonly Template Dust = new("GiantDuckDust", static () => new SceneObject
    {
        new ParticlePlayer(),
        new SceneObject("Foot", at: new(0, -Foot))
        {
            new Particles(Debris.Puff with { Bursts = [new(0, 7, 8)], Area = new(0.8f, 0.05f), Speed = (0.8f, 2.2f), Radiates = true, Size = (0.35f, 0.6f) }),
        },
    });

    private static readonly Template Joy = Debris.Effect("GiantDuckRescued",
        Debris.Light with { Size = 4.6f, Life = 0.35f, Colors = [Debris.Gold] },
        Debris.Wave with { Size = 4, Life = 0.4f, Colors = [Color.Hex("#FFE9A8")], Opacity = new(new(0, 0.5f), new(1, 0)) },
        Debris.Drops with { Bursts = [new(0, 26, 30)], Area = new(0.8f, 0.1f), Spread = 75, Radiates = false, Speed = (4, 8.5f), Size = (0.18f, 0.36f), Colors = [Color.Hex("#8FE0FF"), Color.White] },
        Debris.Sparkles with { Bursts = [new(0, 16, 18)], Speed = (2, 6), Size = (0.3f, 0.6f), Area = new(0.8f), Colors = [Color.White, Debris.Gold] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("GiantDuck", static () => DuckLook.Build(new GiantDuckItem(), Art.Items.GiantDuck, eye: new(0.2476f, 0.4735f), lidScale: 1.94f)),
        Hits = [new(AudioTag.ItemGiantDuck, Joy) { Clip = DuckLook.Jumps("GiantDuckRescued", Foot, height: 0.3f), Lifts = true }],
        GoalPicture = Art.Items.GiantDuck,
        Flight = new DuckCollectStrategy(),
    };

    [Showcase("GiantDuck")]
    private static void Show(IItemStage stage) => stage.ShowFalls(TiledEditorId.GiantDuck, TiledEditorId.GiantDuck);
}
