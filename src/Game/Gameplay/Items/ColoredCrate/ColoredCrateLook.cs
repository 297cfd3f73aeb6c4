namespace Lumo.Game.Gameplay;

/// <summary>What coloured crates look like, and how they break.</summary>
public static class ColoredCrateLook
{
    private static readonly Template LosesBoards = Debris.PaintedEffect("ColoredCrateLosesBoards",
        [Debris.Puff with { Bursts = [new(0, 3, 3)] }, CrateLook.Boards with { Bursts = [new(0, 3, 4)] }, CrateLook.Splinters]);

    private static readonly Template Breaks = Debris.PaintedEffect("ColoredCrateBreaks",
        [Debris.Light, Debris.Puff, CrateLook.Boards with { Bursts = [new(0, 8, 9)] }, CrateLook.Splinters with { Bursts = [new(0, 12, 14)] }],
        Debris.Sparkles);

    public static readonly ItemResources Resources = new()
    {
        Template = new("ColoredCrate", static () => new ColoredCrateItem { Picture = { new Sprite() } }.Build()),
        Sprites =
        [
            Art.Items.CrateYellow1, Art.Items.CrateYellow2, Art.Items.CrateYellow3,
            Art.Items.CrateRed1, Art.Items.CrateRed2, Art.Items.CrateRed3,
            Art.Items.CrateBlue1, Art.Items.CrateBlue2, Art.Items.CrateBlue3,
            Art.Items.CrateGreen1, Art.Items.CrateGreen2, Art.Items.CrateGreen3,
            Art.Items.CratePurple1, Art.Items.CratePurple2, Art.Items.CratePurple3,
            Art.Items.CrateOrange1, Art.Items.CrateOrange2, Art.Items.CrateOrange3,
        ],
        // only its end is to be heard
        Hits = [new(AudioTag.ItemCrate1, Breaks), new(AudioTag.None, LosesBoards)],
        GoalPicture = Art.Shared.ColoredCrateGoal,
    };

    [Showcase("ColoredCrate")]
    private static void Show(IItemStage stage) => stage.Show(
        TiledEditorId.ColorCrateYellow0, TiledEditorId.ColorCrateRed1, TiledEditorId.ColorCrateBlue2,
        TiledEditorId.ColorCrateGreen0, TiledEditorId.ColorCratePurple1, TiledEditorId.ColorCrateOrange2);
}
