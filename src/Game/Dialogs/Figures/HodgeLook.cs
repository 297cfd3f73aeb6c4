using System.Numerics;

namespace Lumo.Game.Dialogs;

/// <summary>Hodge the bear, who leans on the upper edge of a dialog. His object lies on that edge.</summary>
internal static class HodgeLook
{
    public static readonly Part Back = new("back"), Head = new("head"), EarLeft = new("left ear"), EarRight = new("right ear");
    public static readonly Part Brows = new("brows"), Light = new("light");

    private static readonly Vector2 Neck = new(0.12f, 0.54f);

    /// <summary>He sleeps, and his lantern burns beside him.</summary>
    public static SceneObject BuildAsleep() => Build(
        HodgeClips.Doze,
        Art.Figures.HodgeEyesAsleep,
        Art.Figures.HodgeMouthSmile,
        new SceneObject("Lantern", at: new(-3.05f, 1.9f), scale: 1.35f)
        {
            new SceneObject("Light", at: new(0, -0.75f), scale: 2.6f, part: Light) { new Sprite(Art.Effects.Glow) { Color = Color.Hex("#FFB84A"), Glows = true, Alpha = 0.5f } },
            new Sprite(Art.Figures.HodgeLantern),
        });

    /// <summary>He is awake, and kind.</summary>
    public static SceneObject BuildAwake() => Build(HodgeClips.Console, Art.Figures.HodgeEyesOpen, Art.Figures.HodgeMouthSmile);

    private static SceneObject Build(Clip clip, Picture eyes, Picture mouth, SceneObject? beside = null)
    {
        var hodge = new SceneObject("Hodge", scale: 0.8f);
        if (beside != null) hodge.Add(beside);
        hodge.Add(Doll.Piece(Art.Figures.HodgeBack, part: Back));
        hodge.Add(Doll.Piece(Art.Figures.HodgeArms));
        hodge.Add(new SceneObject("Head", at: Neck, angle: 6, part: Head)
        {
            Doll.Piece(Art.Figures.HodgeEarLeft, new(-0.89f, 1.85f), EarLeft),
            Doll.Piece(Art.Figures.HodgeEarRight, new(0.89f, 1.85f), EarRight),
            Doll.Piece(Art.Figures.HodgeHead),
            Doll.Piece(Art.Figures.HodgeBrows, new(0, 1.78f), Brows),
            Doll.Piece(eyes, new(0, 1.14f)),
            Doll.Piece(mouth, new(0, 0.46f)),
        });
        return Doll.Animate(hodge, clip);
    }
}
