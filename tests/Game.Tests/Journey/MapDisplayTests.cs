using Lumo.Game.Data;
using Lumo.Game.Map;

namespace Lumo.Game.Tests.Journey;

/// <summary>Where the icons at the sides of the map stand.</summary>
public sealed class MapDisplayTests : WorldTest
{
    /// <param name="icons">A letter for the side of each: a capital doesn't mind to change it. Those after a minus are hidden.</param>
    /// <param name="left">Numbers of the icons at the left, from the top.</param>
    /// <param name="right">The same for the right.</param>
    [Theory]
    [InlineData("l r l -r l r", "024", "15")]
    [InlineData("l L l r r", "012", "34")]
    [InlineData("l L l L r r l", "0236", "145")]
    [InlineData("l L l L r r r", "0123", "456")]
    [InlineData("l -L l L r r", "023", "45")]
    [InlineData("l l l l r", "0123", "4")]
    public void Columns_have_no_gaps_and_a_crowded_one_gives_way(string icons, string left, string right)
    {
        var displays = icons.Split(' ').Select(static icon => new Icon(icon)).ToArray();
        new SceneObject { new MapDisplayController(displays) }.Enter();
        foreach (var display in displays) display.Object.Active = !display.IsHidden;
        Step();
        Assert.Equal((left, right), (Column(displays, -1), Column(displays, 1)));
    }

    [Fact]
    public void A_full_chest_glows_on_while_more_stars_come()
    {
        LevelHelper.Instance.SaveOrUpdateLevel(5, 1, 1);
        InventoryHelper.Instance.SetItemAmount(InventoryItemType.Stars, 22, notSynced: false, syncNow: false);
        ChestHelper.Instance.StarCollectCount = 3;
        var chest = new StarChestDisplay();
        chest.Object.Enter();
        Step();
        for (var star = 0; star < 3; star++)
        {
            chest.IncreaseStarCount();
            Seconds(0.2f);
        }
        Seconds(1);
        Assert.InRange(chest.Object.FindBelow("Glow")!.Get<Sprite>()!.Alpha, 0.4f, 1);
    }

    private static string Column(MapDisplay[] displays, int side)
    {
        var column = displays.Where(display => display.Object.Active && Math.Sign(display.Object.Position.X) == side)
            .OrderByDescending(static display => display.Object.Position.Y).ToList();
        // one below the other, at the same distance
        for (var i = 1; i < column.Count; i++) Assert.Equal(1.74f, column[i - 1].Object.Position.Y - column[i].Object.Position.Y, 0.001f);
        return string.Concat(column.Select(display => Array.IndexOf(displays, display)));
    }

    private sealed class Icon(string kind) : MapDisplay(Art.Ui.Crown, char.ToLowerInvariant(kind[^1]) == 'l' ? MapSide.Left : MapSide.Right)
    {
        public bool IsHidden => kind[0] == '-';
        public override bool CanBeSwapped => char.IsUpper(kind[^1]);
        public override void UpdateDisplay() { }
        protected override void Open() { }
    }
}
