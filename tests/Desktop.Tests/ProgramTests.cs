namespace Lumo.Desktop.Tests;

public sealed class ProgramTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("lumo-").FullName;

    [Theory]
    [InlineData("--volume 3", 2, "--volume")]
    [InlineData("--level 0", 2, "from 1 to 1800")]
    [InlineData("--level 1801", 2, "from 1 to 1800")]
    [InlineData("--seed", 2, "--seed needs a value")]
    [InlineData("--seed many", 2, "--seed many")]
    [InlineData("--data \"\"", 2, "--data needs a value")]
    [InlineData("--language fr", 2, "zh-Hant")]
    [InlineData("--scene Nowhere", 2, "InitialScene")]
    [InlineData("--workbench --scene Nowhere", 2, "InitialScene")]
    [InlineData("--tour missing.txt", 1, "missing.txt")]
    [InlineData("--tour mistyped.txt", 1, "mistyped.txt, line 3: ")]
    [InlineData("--data mistyped.txt/data", 1, "mistyped.txt/data")]
    [InlineData("--data data", 1, "display")]
    public void What_cannot_be_done_is_said_in_one_line(string arguments, int exitCode, string said)
    {
        File.WriteAllText(Path.Combine(_folder, "mistyped.txt"), "wait 1\n# a comment\ntap 0.5\n");
        using var game = new GameProcess(_folder, arguments, display: ":none");
        var end = game.End();
        Assert.Equal(exitCode, end.ExitCode);
        Assert.Contains(said, end.Said);
        Assert.DoesNotContain('\n', end.Said);
    }

    [Fact]
    public void What_players_are_told_is_in_the_language_of_their_system()
    {
        File.WriteAllText(Path.Combine(_folder, "file"), "");
        using var game = new GameProcess(_folder, "--data file", display: ":none", language: "zh_TW.UTF-8");
        Assert.Contains("資料夾", game.End().Said);
    }

    [Fact]
    public void A_tour_plays_the_game_and_takes_pictures()
    {
        NeedDisplay();
        var end = Tour("""
            shot first.png
            tap 0.5 0.8
            drag 0.5 0.8 0.5 0.2 0.1
            key Escape
            type 你好

            size 600 800
            shot second.png
            quit
            shot never.png
            """);
        Assert.Equal((0, ""), end);
        Assert.Equal((720, 1280), SizeOf("first.png"));
        Assert.Equal((600, 800), SizeOf("second.png"));
        Assert.False(File.Exists(Path.Combine(_folder, "never.png")));

        foreach (var impossible in (string[])["shot nowhere/map.png", "size 99999 99999"])
        {
            end = Tour("wait 0.1\n" + impossible);
            Assert.Equal(1, end.ExitCode);
            Assert.Contains("tour.txt, line 2: ", end.Said);
        }
    }

    /// <summary>Only the graphics card can tell whether they are written without a slip.</summary>
    [Fact]
    public void All_effects_of_pictures_can_be_drawn()
    {
        NeedDisplay();
        Assert.Equal((0, ""), Tour("wait 0.1\nquit", "--scene Effects"));
    }

    [Fact]
    public void One_game_at_a_time_holds_a_data_folder_also_after_a_crash()
    {
        NeedDisplay();
        File.WriteAllText(Path.Combine(_folder, "tour.txt"), "wait 0.1\nshot ready.png\nwait 60");
        using var first = new GameProcess(_folder, "--data data --tour tour.txt");
        SpinWait.SpinUntil(() => File.Exists(Path.Combine(_folder, "ready.png")), TimeSpan.FromSeconds(30));
        var second = Tour("quit");
        Assert.Equal(1, second.ExitCode);
        Assert.Contains("--data", second.Said);
        first.Kill();
        Assert.Equal((0, ""), Tour("quit"));
    }

    /// <summary>They could hold its lock, or name a backend that is sent the player's tokens.</summary>
    [Fact]
    public void Other_users_of_the_computer_are_kept_out_of_the_data()
    {
        // there the system does it
        if (OperatingSystem.IsWindows()) return;
        using var game = new GameProcess(_folder, "--data data", display: ":none");
        game.End();
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(Path.Combine(_folder, "data")));
    }

    /// <summary>Who starts the game from a menu sees no console.</summary>
    [Fact]
    public void What_goes_wrong_is_also_kept_beside_the_data()
    {
        NeedDisplay();
        Directory.CreateDirectory(Path.Combine(_folder, "data"));
        File.WriteAllText(Path.Combine(_folder, "data", "services.json"), "{");
        var end = Tour("wait 0.1");
        Assert.Equal(0, end.ExitCode);
        Assert.NotEmpty(end.Said);
        Assert.Contains(end.Said, File.ReadAllText(Path.Combine(_folder, "data", "errors.txt")));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private static void NeedDisplay() =>
        Assert.SkipWhen(OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null, "There is no display; ./test brings one.");

    private (int ExitCode, string Said) Tour(string steps, string options = "")
    {
        File.WriteAllText(Path.Combine(_folder, "tour.txt"), steps);
        using var game = new GameProcess(_folder, $"--data data --tour tour.txt {options}");
        return game.End();
    }

    /// <summary>Width and height stand in the first bytes of every PNG file.</summary>
    private (int, int) SizeOf(string picture)
    {
        var head = File.ReadAllBytes(Path.Combine(_folder, picture)).AsSpan(16, 8);
        return (head[2] << 8 | head[3], head[6] << 8 | head[7]);
    }
}
