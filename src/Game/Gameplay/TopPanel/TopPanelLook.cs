namespace Lumo.Game.Gameplay;

/// <summary>What the parts of the panel above the board are drawn with.</summary>
public static class TopPanelLook
{
    public static readonly ParticleRecipe Ring = new()
    {
        Pictures = [Art.Effects.Ring],
        Duration = 0.1f,
        Bursts = [new(0, 1, 1)],
        Life = 0.35f,
        Size = 1.1f,
        Growth = new(new(0, 0.5f, 0, 3), new(1, 1.2f)),
        Colors = [Color.Hex("#FFD75E")],
        Opacity = new(new(0, 0.9f), new(1, 0)),
    };

    public static readonly ParticleRecipe Stars = new()
    {
        Pictures = [Art.Effects.Star],
        Duration = 0.1f,
        Bursts = [new(0, 7, 9)],
        Life = (0.4f, 0.65f),
        Speed = (1.6f, 3.2f),
        Drag = 2.5f,
        Size = (0.16f, 0.3f),
        Angle = (0, 360),
        Spin = (-220, 220),
        Pull = new(0, -3),
        Colors = [Color.Hex("#FFD24A"), Color.Hex("#FFF0A8"), Color.Hex("#FF9AC8")],
    };

    /// <summary>Pip sits on the panel's edge.</summary>
    public static PlayDogSkeletonAni BuildMascot()
    {
        var animator = new Animator();
        var mascot = new PlayDogSkeletonAni(animator);
        var pip = PipLook.Build();
        pip.LocalPosition = new(3.22f, 0.12f, 0);
        pip.LocalScale = new(0.85f);
        pip.Add(new SortingGroup { Layer = Layers.UI, Order = 15 });
        pip.Add(animator);
        pip.Add(mascot);
        return mascot;
    }

    public static Particles Effect(ParticleRecipe recipe) => new(recipe) { PlaysOnWake = false, Layer = Layers.UI, Order = 14 };

    public static SceneObject Draw(Picture picture, int order, Vector2 at = default, bool shown = true) =>
        new(picture.Name, at: at, active: shown) { new Sprite(picture) { Layer = Layers.UI, Order = order } };
}
