using System.Numerics;

namespace Lumo.Desktop.Tests;

public class FitTests
{
    [Theory]
    [InlineData(720, 1280, 0, 0, 720, 1280)]
    [InlineData(900, 1200, 0, 0, 900, 1200)]
    [InlineData(540, 1260, 0, 0, 540, 1260)]
    [InlineData(1920, 1080, 555, 0, 810, 1080)]
    [InlineData(300, 1400, 0, 350, 300, 700)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    public void The_game_takes_all_of_the_window_that_its_shape_allows(int width, int height, int x, int y, int gameWidth, int gameHeight) =>
        Assert.Equal(new Fit(x, y, gameWidth, gameHeight), Fit.Into(width, height));

    [Fact]
    public void Places_count_from_the_lower_left_corner_of_the_game()
    {
        var fit = Fit.Into(1920, 1080);
        Assert.Equal(new Vector2(0, 1080), fit.ToGame(new(555, 0)));
        Assert.Equal(new Vector2(810, 0), fit.ToGame(new(1365, 1080)));
    }
}
