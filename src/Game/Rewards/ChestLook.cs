namespace Lumo.Game.Rewards;

/// <summary>The pictures of a chest: its lower part, and the lid closed and open.</summary>
public sealed record ChestParts(Picture Base, Picture Lid, Picture OpenLid);

/// <summary>A chest that falls onto the screen, waits impatiently and bursts open.</summary>
internal static class ChestLook
{
    /// <summary>Its foot lies below its middle by so much.</summary>
    private const float Foot = 1.4f;

    private const string Bursts = "Bursts", Lands = "Lands";

    private static readonly Part Whole = new("Whole"), Lid = new("Lid"), OpenLid = new("OpenLid"), Treasure = new("Treasure"), Light = new("Light");

    public static readonly Clip Fall = new("Fall", 0.75f)
    {
        { Whole, Moves.Y, (0, 11), (0.36f, -Foot, Ease.InQuad), (0.75f, -Foot) },
        { Whole, Moves.ScaleY, (0, 1.08f), (0.36f, 1.08f), (0.43f, 0.74f), (0.54f, 1.12f), (0.64f, 0.97f), (0.75f, 1) },
        { Whole, Moves.ScaleX, (0, 0.96f), (0.36f, 0.96f), (0.43f, 1.2f), (0.54f, 0.93f), (0.64f, 1.02f), (0.75f, 1) },
        { 0.37f, Lands },
    };

    /// <summary>Something inside wants out.</summary>
    public static readonly Clip Wait = new("Wait", 1.6f, loops: true)
    {
        { Whole, Moves.Angle, (0, 0), (0.7f, 0), (0.78f, -4), (0.88f, 4), (0.98f, -3), (1.08f, 2), (1.18f, 0), (1.6f, 0) },
        { Whole, Moves.ScaleY, (0, 1), (0.68f, 0.96f), (0.8f, 1.04f), (1.2f, 1), (1.6f, 1) },
        { Lid, Moves.Y, (0, 0), (0.74f, 0), (0.82f, 0.14f), (0.92f, 0), (1, 0.08f), (1.1f, 0), (1.6f, 0) },
    };

    public static readonly Clip Open = new("Open", 0.7f)
    {
        { Whole, Moves.Angle, (0, 0), (0.7f, 0) },
        { Whole, Moves.ScaleY, (0, 1), (0.18f, 0.72f), (0.3f, 1.2f), (0.45f, 0.94f), (0.58f, 1.02f), (0.7f, 1) },
        { Whole, Moves.ScaleX, (0, 1), (0.18f, 1.16f), (0.3f, 0.92f), (0.45f, 1.04f), (0.58f, 0.99f), (0.7f, 1) },
        { Lid, Moves.Active, (0, 1), (0.19f, 1), (0.2f, 0) },
        { OpenLid, Moves.Active, (0, 0), (0.19f, 0), (0.2f, 1) },
        { Treasure, Moves.Active, (0, 0), (0.19f, 0), (0.2f, 1) },
        { Light, Moves.Active, (0, 0), (0.19f, 0), (0.2f, 1) },
        { Light, Moves.ScaleY, (0, 0), (0.2f, 0), (0.4f, 1.15f), (0.7f, 1) },
        { 0.2f, Bursts },
    };

    /// <summary>Gives away one more thing.</summary>
    public static readonly Clip Give = new("Give", 0.35f)
    {
        { Whole, Moves.ScaleY, (0, 1), (0.1f, 0.88f), (0.22f, 1.08f), (0.35f, 1) },
        { Whole, Moves.ScaleX, (0, 1), (0.1f, 1.07f), (0.22f, 0.96f), (0.35f, 1) },
    };

    /// <param name="parts">Its pictures.</param>
    /// <param name="at">Its middle.</param>
    /// <param name="landed">It has come down.</param>
    /// <param name="burst">It has opened.</param>
    public static Animator Build(ChestParts parts, Vector2 at, Action landed, Action burst)
    {
        var animator = new Animator();
        animator.Happened += what => (what == Lands ? landed : burst)();
        _ = new SceneObject("Chest", at: at, scale: 1.28f)
        {
            animator,
            new SceneObject("Whole", at: new(0, 11), part: Whole)
            {
                Piece(parts.OpenLid, OpenLid, shown: false),
                Piece(Art.Ui.ChestTreasure, Treasure, shown: false),
                Piece(parts.Base, new Part("Base")),
                Piece(parts.Lid, Lid),
                new SceneObject("LightPlace", at: new(0, Foot)) { new SceneObject("Light", part: Light, active: false) { new Sprite(Art.Ui.ChestLight) { Glows = true, Alpha = 0.55f } } },
            },
        };
        return animator;
    }

    /// <summary>Stands on the foot of the chest, so that it can be squashed.</summary>
    private static SceneObject Piece(Picture picture, Part part, bool shown = true) =>
        new("Place", at: new(0, Foot)) { new SceneObject(picture.Name, part: part, active: shown) { new Sprite(picture) } };
}
