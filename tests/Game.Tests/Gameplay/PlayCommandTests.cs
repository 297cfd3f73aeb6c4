using Lumo.LevelWorkshop.Play;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>The workshop's <c>play</c>, whose lines other programs read.</summary>
public sealed class PlayCommandTests : IDisposable
{
    private const string Source = """
        moves 2
        stars 1 2 3
        goal redcube 4
        goal crate 1
        group 1 fills : yellow
        board
        r r . CrateLayer1
        b g r+bubble r
        """;

    private readonly string _file = Path.GetTempFileName() + ".txt";

    public PlayCommandTests() => File.WriteAllText(_file, Source);

    [Fact]
    public void Each_action_prints_a_line()
    {
        string[] beginnings =
        [
            """{"after":"start","accepted":true,"state":"playing","moves":2,"score":0,"goals":{"Crate":1,"SolidColor2":4},"busy":0,"frames":5,"board":[["SolidColor2","SolidColor2","","Crate:2"],["SolidColor3","SolidColor4","SolidColor2+Bubble","SolidColor2"]]}""",
            """{"after":"tap 0,0","accepted":false,"state":"playing","moves":2,"score":0,""",
            """{"after":"tap 0,1","accepted":true,"state":"playing","moves":1,"score":20,"goals":{"Crate":1,"SolidColor2":2},"busy":0,""",
            """{"after":"tap 3,0","accepted":true,"state":"offer","moves":0,""",
            """{"after":"continue","accepted":true,"state":"playing","moves":5,""",
            """{"after":"hammer 3,1","accepted":true,"state":"won","moves":5,""",
            """{"after":"end","accepted":true,"state":"won","moves":0,""",
        ];
        var lines = Play("tap 0,0", "tap 0,1", "tap 3,0", "continue", "hammer 3,1");
        Assert.Equal(beginnings.Length, lines.Count);
        Assert.All(beginnings, (beginning, i) => Assert.StartsWith(beginning, lines[i], StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("tap 1", "--do: \"tap 1\" is not understood")]
    [InlineData("jump", "--do: \"jump\" is not understood")]
    public void Nonsense_is_named(string action, string fault) =>
        Assert.Equal(fault, Assert.Throws<LevelFault>(() => Play(action)).Message);

    public void Dispose() => File.Delete(_file);

    private List<string> Play(params string[] actions)
    {
        var output = new StringWriter();
        PlayCommand.Run(_file, [.. actions.SelectMany(static action => new[] { "--do", action })], output);
        return [.. output.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)];
    }
}
