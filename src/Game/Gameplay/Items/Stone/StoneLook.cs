/*
 * Holds the pictures, clips and particle effects of stones, and builds a stone piece from them.
 * StoneItem takes its outline and its shudder from here, while Resources ties the template, the
 * crack pictures and the reaction to each hit together. Static fields are filled from top to
 * bottom, so the colours and recipes have to stand above the effects that use them, and the
 * effects above Resources.
 */
namespace Lumo.Game.Gameplay;

/// <summary>What stones look like. They crack, until there is light in the cracks.</summary>
public static class StoneLook
{
    /// <summary>
    /// Ties LightsUp to the object that the template builds: both must name this same part, or the
    /// clip has nothing to move.
    /// </summary>
    private static readonly Part Cracks = new("Cracks");
    private static readonly Color Pale = Color.Hex("#C6BFE6"), Dark = Color.Hex("#8C84BA"), Glow = Color.Hex("#FFB84A");

    /// <summary>
    /// Only the upper set names a right corner of its own. StoneBottom3 takes three of the five
    /// places in the lower row.
    /// </summary>
    public static readonly Outline Outline = new(
        new([Art.Items.StoneCornerTopLeft], [Art.Items.StoneTop1, Art.Items.StoneTop2], [Art.Items.StoneSideTop1, Art.Items.StoneSideTop2, Art.Items.StoneSideTop3], [Art.Items.StoneMidTop], Art.Items.StoneInnerTop)
        {
            RightCorner = Art.Items.StoneCornerTopRight,
        },
        new([Art.Items.StoneCornerBottom], [Art.Items.StoneBottom3, Art.Items.StoneBottom3, Art.Items.StoneBottom3, Art.Items.StoneBottom2, Art.Items.StoneBottom1],
            [Art.Items.StoneSide1, Art.Items.StoneSide2, Art.Items.StoneSide3], [Art.Items.StoneMid], Art.Items.StoneInnerBottom));

    /// <summary>They lie in place in the cell.</summary>
    private static readonly (Picture First, Picture Second)[] Decorations =
    [
        (Art.Items.StoneDecoration0, Art.Items.StoneDecoration1), (Art.Items.StoneDecoration2, Art.Items.StoneDecoration3),
        (Art.Items.StoneDecoration4, Art.Items.StoneDecoration5), (Art.Items.StoneDecoration6, Art.Items.StoneDecoration7),
        (Art.Items.StoneDecoration8, Art.Items.StoneDecoration9),
    ];

    /// <summary>
    /// Both tracks end at 0 after 0.3 s, so the piece rests exactly in place again. StoneItem plays
    /// it on all pieces for a hit on one, which makes the stone move as a single body.
    /// </summary>
    public static readonly Clip Shudders = new("StoneShudders", 0.3f)
    {
        { AnimatedItem.Whole, Moves.Y, (0, 0), (0.05f, -0.035f, Ease.OutQuad), (0.13f, 0.018f), (0.21f, -0.008f), (0.3f, 0) },
        { AnimatedItem.Whole, Moves.X, (0, 0), (0.04f, 0.02f), (0.1f, -0.02f), (0.17f, 0.012f), (0.24f, -0.006f), (0.3f, 0) },
    };

    /// <summary>The last hit before the end.</summary>
    private static readonly Clip LightsUp = new("StoneItemAnimation2_1", 0.5f)
    {
        { Cracks, Moves.Scale, (0, 0.7f), (0.14f, 1.12f, Ease.OutQuad), (0.3f, 0.97f), (0.5f, 1) },
    };

    /// <summary>
    /// Keeps the bursts of Debris.Pieces; the effects below each set their own, from 3 to 4 for a
    /// split up to 9 to 10 for the break.
    /// </summary>
    private static readonly ParticleRecipe Rocks = Debris.Pieces with { Pictures = [Art.Items.StonePiece1, Art.Items.StonePiece2], Size = (0.14f, 0.28f) };
    private static readonly ParticleRecipe Dust = Debris.Puff with { Bursts = [new(0, 3, 4)], Colors = [Pale] };

    private static readonly Template Chips = Debris.Effect("StoneChips", Dust, Debris.Bits with { Colors = [Pale, Dark] });
    private static readonly Template Splits = Debris.Effect("StoneSplits", Dust, Rocks with { Bursts = [new(0, 3, 4)] }, Debris.Bits with { Colors = [Pale, Dark] });

    private static readonly Template Glows = Debris.Effect("StoneLightsUp",
        Debris.Light with { Colors = [Glow] }, Dust, Rocks with { Bursts = [new(0, 3, 4)] }, Debris.Sparkles with { Colors = [Color.White, Glow] });

    /// <summary>
    /// Has its own larger puff, with a burst of 6 to 7 where Dust has 3 to 4.
    /// </summary>
    private static readonly Template Breaks = Debris.Effect("StoneBreaks",
        Debris.Light with { Colors = [Glow], Size = 2.8f },
        Debris.Puff with { Bursts = [new(0, 6, 7)], Size = (0.7f, 1.1f), Colors = [Pale] },
        Rocks with { Bursts = [new(0, 9, 10)], Size = (0.2f, 0.46f), Speed = (3, 6.5f) },
        Debris.Bits with { Bursts = [new(0, 12, 14)], Colors = [Pale, Dark] },
        Debris.Sparkles with { Colors = [Color.White, Glow] });

    /// <summary>
    /// Hits runs backwards from the end: entry 0 is the break, entry 1 the glow of the last hit
    /// before it, and entry 4 the light chipping. Its five entries go with the five layers that
    /// StoneItem starts with, so a change to one needs a change to the other.
    /// </summary>
    public static readonly ItemResources Resources = new()
    {
        Template = new("Stone", static () =>
        {
            // The sprite starts without a picture. Its order of 2 keeps the cracks above the
            // decoration, which has 1.
            var cracks = new SceneObject("Cracks", part: Cracks) { new Sprite { Order = 2 } };
            return new StoneItem { Picture = { cracks, Decorate() } }.Build();
        }),
        Sprites = [Art.Items.StoneCracks1, Art.Items.StoneCracks2, Art.Items.StoneCracks3, Art.Items.StoneCracks4],
        Hits =
        [
            new(AudioTag.ItemStoneExplode, Breaks),
            new(AudioTag.ItemStoneTransform2, Glows) { Clip = LightsUp },
            new(AudioTag.ItemStoneTransform2, Splits) { Clip = Shudders },
            new(AudioTag.ItemStoneTransform2, Splits) { Clip = Shudders },
            new(AudioTag.ItemStoneTransform1, Chips) { Clip = Shudders },
        ],
        GoalPicture = Art.Shared.StoneGoal,
    };

    private static SceneObject Decorate()
    {
        // The pair is picked together, but each half is then rolled for by itself. With even rolls
        // from 0 to 1, 0.6 * 0.6 = 36% of the pieces stay plain and 0.4 * 0.4 = 16% show both
        // halves.
        var (first, second) = Chance.Looks.Pick(Decorations);
        var decoration = new SceneObject("Decoration");
        if (Chance.Looks.Value < 0.4f) decoration.Add(new Sprite(first) { Order = 1 });
        if (Chance.Looks.Value < 0.4f) decoration.Add(new Sprite(second) { Order = 1 });
        // Mirrors the decoration alone, as the cracks are in an object beside it.
        if (Chance.Looks.Value < 0.5f) decoration.LocalScale = new Vector3(-1, 1, 1);
        return decoration;
    }

    [Showcase("Stone")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.Stone, ("stonegoal", 99), "oooooo", "oxxxoo", "ooxooo", "ooooox", "ooooxx");
}
