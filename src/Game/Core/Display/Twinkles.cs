namespace Lumo.Game.Core.Display;

/// <summary>Small lights that come and go, to draw the eye.</summary>
public static class Twinkles
{
    /// <summary>On a wide button.</summary>
    public static readonly ParticleRecipe Glimmer = new()
    {
        Pictures = [Art.Ui.Twinkle],
        Loops = true,
        Rate = 1.6f,
        Life = (0.9f, 1.4f),
        Size = (0.25f, 0.5f),
        Area = new(2.75f, 0.85f),
        Growth = new(new(0, 0), new(0.5f, 1), new(1, 0)),
        Opacity = Curve.Flat(1),
    };
}
