/*
 * Builds the mole's picture and the clips that switch between its two states, hidden and up.
 * ShyItem gives it two layers: the first hit leaves one and plays ComesUp, a second one plays Goes
 * and removes it. If a move passes without a hit, ShyItem restores the layer and plays Closing,
 * which hides the mole again.
 */
namespace Lumo.Game.Gameplay;

/// <summary>What a mole looks like: only its helmet shows, until it comes up.</summary>
public static class MoleLook
{
    /// <summary>
    /// Height of the hole's rim within the cell. The mole's object stands here, so its scaling
    /// works from this height, and the dirt of Digs flies from it too.
    /// </summary>
    private const float Ground = -0.35f;

    private static readonly Part Peep = new("Peep"), Mole = new("Mole"), Paws = new("Paws");
    private static readonly Color Earth = Color.Hex("#A9744A");

    /// <summary>
    /// Peep and Mole swap at time 0, so there is never a frame with both. The paws follow at 0.11
    /// s, when the mole has nearly reached its full stretch.
    /// </summary>
    private static readonly Clip ComesUp = new("MoleUpAnimation", 0.45f)
    {
        { Peep, Moves.Active, (0, 0) },
        { Mole, Moves.Active, (0, 1) },
        { Mole, Moves.ScaleY, (0, 0.45f), (0.13f, 1.16f, Ease.OutQuad), (0.24f, 0.94f), (0.34f, 1.03f), (0.45f, 1) },
        { Mole, Moves.ScaleX, (0, 1.05f), (0.13f, 0.92f, Ease.OutQuad), (0.24f, 1.04f), (0.34f, 0.99f), (0.45f, 1) },
        { Paws, Moves.Active, (0.1f, 0), (0.11f, 1) },
        { AnimatedItem.Whole, new Squash((0, 0.92f), (0.1f, 1.03f), (0.2f, 1)) },
    };

    /// <summary>
    /// It has to end as the template begins, with Peep on and Mole and Paws off, so that ComesUp
    /// can play again. The mole shrinks to 0.35 before the swap at 0.23 s, which hides the change
    /// of picture. Its height stays at 0.35 while it is off; ComesUp sets it anew from its first
    /// key.
    /// </summary>
    private static readonly Clip Hides = new("MoleDownAnimation", 0.34f)
    {
        { Paws, Moves.Active, (0, 0) },
        { Mole, Moves.ScaleY, (0, 1), (0.08f, 1.08f), (0.22f, 0.35f, Ease.InQuad) },
        { Mole, Moves.Active, (0.22f, 1), (0.23f, 0) },
        { Peep, Moves.Active, (0.22f, 0), (0.23f, 1) },
        { Peep, Moves.Y, (0.22f, -0.12f), (0.34f, 0, Ease.OutBack) },
    };

    private static readonly ParticleRecipe Dirt = Debris.Pieces with
    {
        Pictures = [Art.Items.EarthPiece],
        Bursts = [new(0, 6, 7)],
        Speed = (2, 4),
        Size = (0.08f, 0.16f),
        Area = new(0.45f, 0.1f),
        Radiates = true,
    };

    /// <summary>At the rim of its hole, so that the mole can be seen.</summary>
    private static readonly Template Digs = Debris.EffectAt("MoleDigs", new(0, Ground),
        Debris.Puff with { Bursts = [new(0, 4, 5)], Area = new(0.4f, 0.05f), Size = (0.3f, 0.5f), Colors = [Earth] }, Dirt);

    /// <summary>
    /// It takes the same Dirt as Digs but about twice as many pieces, faster and larger, since this
    /// hit removes the mole.
    /// </summary>
    private static readonly Template Goes = Debris.Effect("MoleGoes",
        Debris.Light with { Colors = [Color.Hex("#FFE9A0")] },
        Debris.Puff with { Bursts = [new(0, 8, 9)], Colors = [Earth], Size = (0.7f, 1.1f) },
        Dirt with { Bursts = [new(0, 14, 16)], Speed = (3, 6.5f), Size = (0.12f, 0.28f) },
        Debris.Sparkles);

    public static readonly Reaction Closing = new(AudioTag.None, Digs) { Clip = Hides, Lifts = true };

    /// <summary>
    /// The orders stack the picture from back to front: the mound lies over the mole's lower part,
    /// so that it seems to rise from the hole, and the paws lie over the mound.
    /// </summary>
    public static readonly ItemResources Resources = new()
    {
        Template = new("Mole", static () => new MoleItem
        {
            Picture =
            {
                new Sprite(Art.Items.MoleHole),
                new SceneObject("Peep", part: Peep) { new Sprite(Art.Items.MolePeep) { Order = 1 } },
                new SceneObject("Mole", at: new(0, Ground), part: Mole, active: false) { new Sprite(Art.Items.Mole) { Order = 2 } },
                new SceneObject("Mound") { new Sprite(Art.Items.MoleMound) { Order = 3 } },
                new SceneObject("Paws", part: Paws, active: false) { new Sprite(Art.Items.MolePaws) { Order = 4 } },
            },
        }.Build()),
        Hits = [new(AudioTag.ItemMole2, Goes), new(AudioTag.ItemMole1, Digs) { Clip = ComesUp, Lifts = true }],
        GoalPicture = Art.Shared.MoleGoal,
    };

    [Showcase("MoleHides")]
    private static void ShowHiding(IItemStage stage) => stage.Show([TiledEditorId.MoleItem, TiledEditorId.MoleItem, TiledEditorId.MoleItem], turnsBeforeHit: 1);
}
