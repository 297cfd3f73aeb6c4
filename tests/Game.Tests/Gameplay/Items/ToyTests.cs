namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>Ducks and ufos: they leave the board where their column ends.</summary>
public class ToyTests
{
    [Theory]
    [InlineData("a duck comes down", "Duck1", "duck", "iy/yg/rr", "00", "oo/Ty/yg 2")]
    [InlineData("a duck comes to the floor", "Duck1", "duck", "yg/iy/rr", "00", "oo/og/yy 1")]
    [InlineData("ducks come to the floor together", "Duck1", "duck", "yg/ii/rr", "00", "oo/oo/yg 0")]
    [InlineData("a duck leaves from above a hole", "Duck1", "duck", "yg/iy/rr/.b", "01", "oo/og/yy/.b 1")]
    [InlineData("a giant duck rests on one column", "GiantDuck", "giantduck", "--y/i-g/yrb/yry", "00", "##y/T#g/-rb/-ry 2")]
    [InlineData("a giant duck falls when both are free", "GiantDuck", "giantduck", "--y/i-g/yrb/yry/bgr", "01 11", "ooy/oog/##b/T#y/bgr 2")]
    [InlineData("a giant duck leaves by the shorter column", "GiantDuck", "giantduck", "--yb/i-gr/rrrb/y.by", "01", "ooob/ooyr/oogb/y.by 1")]
    [InlineData("a ufo that falls does not climb", "UfoItem", "ufo", "yb/ib/gy/rr", "00", "oo/yb/Tb/gy 2")]
    [InlineData("a ufo climbs after each move", "UfoItem", "ufo", "ybg/gyr/iby/yrr/gbb", "10 10", "Too/yoo/gbg/yyr/gby 2")]
    [InlineData("a ufo stays below what can't move", "UfoItem", "ufo", "cbg/iyr/ybb", "10", "1oo/Tbg/yyr 2")]
    [InlineData("a ufo comes to the floor", "UfoItem", "ufo", "yb/iy/rr", "00", "oo/ob/yy 1")]
    public void Come_out(string _, string toy, string goal, string board, string taps, string expected)
    {
        using var game = Boards.Play(board, $"goal {goal} 2", tiles: $"i={toy} c=Crate");
        foreach (var tap in taps.Split(' ')) Assert.True(game.Tap(tap[0] - '0', tap[1] - '0'));
        Boards.Check(game);
        Assert.Equal(expected, Boards.Rows(game) + " " + game.Level.Goals[0].Count);
    }
}
