namespace Lumo.Game.Gameplay;

/// <summary>Dust, sparks and light where boosters hit.</summary>
public static class BoosterEffects
{
    private static readonly Curve Fading = new(new(0, 1), new(1, 0));

    private static readonly ParticleRecipe Flash = Debris.Flash with { Life = 0.16f, Size = 3.2f, Angle = (0, 90), Growth = new(new(0, 0.4f, 0, 4), new(1, 1)), Opacity = Fading, Glows = true };
    private static readonly ParticleRecipe Shock = Debris.Wave with { Life = 0.38f, Size = 4.2f, Opacity = Fading, Colors = [Color.Hex("#FFE9A8")] };

    private static readonly ParticleRecipe Stars = new()
    {
        Pictures = [Art.Effects.Star, Art.Effects.Star4],
        Duration = 0.05f,
        Bursts = [new(0, 12, 14)],
        Life = (0.45f, 0.8f),
        Speed = (3.5f, 7.5f),
        Drag = 3,
        Size = (0.22f, 0.44f),
        Angle = (0, 360),
        Spin = (-300, 300),
        Pull = new(0, -7),
        Colors = [Color.Hex("#FFD24A"), Color.Hex("#FFF4C0"), Color.Hex("#FF9AC8"), Color.Hex("#8FE3FF")],
    };

    private static readonly ParticleRecipe Dust = Debris.Puff with
    {
        Bursts = [new(0, 14, 16)],
        Life = (0.45f, 0.85f),
        Speed = (1.5f, 5.5f),
        Drag = 3.5f,
        Area = default,
        Spread = 95,
        Size = (0.6f, 1.2f),
        Spin = (-60, 60),
        Growth = new(new(0, 0.5f, 0, 1.6f), new(1, 1.2f)),
        Opacity = new(new(0, 0.9f), new(0.4f, 0.7f), new(1, 0)),
        Colors = [Color.Hex("#FFF1DC"), Color.Hex("#E6D8F8")],
    };

    private static readonly ParticleRecipe Splinters = new()
    {
        Pictures = [Art.Effects.Spark],
        Duration = 0.05f,
        Bursts = [new(0, 10, 12)],
        Life = (0.25f, 0.5f),
        Speed = (6, 12),
        Drag = 4,
        Size = (0.3f, 0.6f),
        Points = true,
        Opacity = Fading,
        Colors = [Color.Hex("#FFE58A"), Color.White],
        Glows = true,
    };

    public static readonly Template HammerHit = Debris.Effect("HammerHit", Shock, Dust with { Bursts = [new(0, 6, 8)], Spread = 180 }, Stars, Splinters, Flash);
    public static readonly Template AnvilHit = Debris.Effect("AnvilHit", Shock, Dust, Splinters, Flash);
    public static readonly Template GloveHit = Debris.Effect("GloveHit", Dust with { Direction = 180, Bursts = [new(0, 8, 10)] }, Stars with { Direction = 180, Spread = 70 }, Flash);
    public static readonly Template DicePuff = Debris.Effect("DicePuff", Dust with { Bursts = [new(0, 8, 10)], Spread = 180 }, Stars);

    /// <summary>What the falling anvil leaves behind.</summary>
    public static readonly ParticleRecipe AnvilTrail = new()
    {
        Pictures = [Art.Effects.Smoke1, Art.Effects.Smoke2, Art.Effects.Smoke3],
        Loops = true,
        Rate = 46,
        Life = (0.3f, 0.55f),
        Area = new(0.35f, 0.1f),
        Speed = (0.1f, 0.6f),
        Size = (0.45f, 0.85f),
        Angle = (0, 360),
        Growth = new(new(0, 1), new(1, 0.3f)),
        Opacity = new(new(0, 0.75f), new(1, 0)),
        Colors = [Color.Hex("#E6D8F8"), Color.White],
        Trails = true,
    };

    /// <summary>The wind behind the boxing glove.</summary>
    public static readonly ParticleRecipe GloveStreaks = new()
    {
        Pictures = [Art.Effects.Spark],
        Loops = true,
        Rate = 90,
        Life = (0.15f, 0.3f),
        Area = new(0.2f, 0.6f),
        Speed = (1, 3),
        Direction = 180,
        Spread = 4,
        Size = (0.5f, 1.2f),
        Angle = 90,
        Opacity = new(new(0, 0.5f), new(1, 0)),
        Colors = [Color.White, Color.Hex("#FFE9A8")],
        Trails = true,
        Glows = true,
    };

    /// <summary>Around the button of a booster that is ready.</summary>
    public static readonly ParticleRecipe Glitter = new()
    {
        Pictures = [Art.Effects.Star4],
        Loops = true,
        Rate = 9,
        Life = (0.5f, 0.9f),
        Area = new(0.95f, 0.95f),
        Speed = (0.1f, 0.5f),
        Direction = 90,
        Spread = 30,
        Size = (0.12f, 0.34f),
        Growth = new(new(0, 0, 0, 3), new(0.4f, 1), new(1, 0)),
        Colors = [Color.White, Color.Hex("#FFE58A")],
        Glows = true,
    };
}
