using Lumo.Game.Data;

namespace Lumo.Game.Tests.Gameplay.Items;

public class FireworksTests
{
    /// <summary>Everything that is worth a rocket is hit before any cube that is worth none.</summary>
    [Theory]
    [InlineData("obstacles", "c=Crate", "cgc/ycb/iry/ygg", "ooo/ogb/yry/ygg")]
    [InlineData("one obstacle as often as it needs", "c=CrateLayer2", "ygr/ycb/iry/rgg", "oor/ygb/yry/rgg")]
    [InlineData("bubbles", "c=yellow+bubble", "cgb/gbc/igr/cbb", "ogo/obb/ygr/gbb")]
    [InlineData("what holds up a duck", "c=Duck1", "gcb/yrg/iby/ygg", "oob/gog/yoy/yog")]
    [InlineData("no duck that has fallen to where they come down", "c=yellow+bubble d=Duck1", "gdb/rcr/icb/cgg", "oob/oTr/gyb/rgg")]
    public void Three_rockets_take(string _, string tiles, string board, string expected)
    {
        using var game = Boards.Play(board, "goal duck 9\ngoal bubble 9", tiles: tiles + " i=FireworksItem");
        foreach (var left in (int[])[1, 0])
        {
            var box = game.Level.CurrentGrid[0, 1].CurrentItem!;
            Assert.True(game.Use(BoosterKind.Hammer, 0, 1));
            Assert.Equal(left == 0, box.ReCycled);
        }
        Assert.Equal(expected, Boards.Rows(game));
        Boards.Check(game);
    }
}
