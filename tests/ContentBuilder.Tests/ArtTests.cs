namespace Lumo.ContentBuilder.Tests;

public class ArtTests : Workshop
{
    [Fact]
    public void Cutting_off_margins_moves_neither_the_pivot_nor_the_lines_of_stretching()
    {
        // Empty at the left and above, and a glow that stands out below.
        const string Shape = """<rect x="50" y="20" width="150" height="100"/>""";
        Draw("items/box.svg", $"""
            <symbol id="centred" viewBox="0 0 200 100" overflow="visible" data-slice="60 30 40 30">{Shape}</symbol>
            <symbol id="hung-up" viewBox="0 0 200 100" overflow="visible" data-pivot="100 0" data-unit="100" data-scale="0.5">{Shape}</symbol>
            <symbol id="cut" viewBox="0 0 200 100">{Shape}</symbol>
            """);

        var centred = Picture("Items/Centred");
        Assert.Equal(new Area(-0.5f, -0.25f, 1, 0.5f), centred.Frame);
        Assert.Equal(new Area(-0.255f, -0.355f, 0.76f, 0.51f), Rounded(centred.Bounds));
        Assert.Equal(new Edges(0.055f, 0.055f, 0.205f, 0.255f), Rounded(centred.Slice));
        Assert.Equal((152, 102), (centred.Source.Width, centred.Source.Height));

        var hungUp = Picture("Items/HungUp");
        Assert.Equal(new Area(-1, -1, 2, 1), hungUp.Frame);
        Assert.Equal(new Area(-0.52f, -1.22f, 1.54f, 1.04f), Rounded(hungUp.Bounds));
        Assert.Equal(default, hungUp.Slice);

        Assert.Equal(new Area(-0.255f, -0.25f, 0.755f, 0.405f), Rounded(Picture("Items/Cut").Bounds));
    }

    [Fact]
    public void Equal_shapes_that_share_a_blur_keep_their_own_colours()
    {
        Draw("kit/light.svg", """
            <defs>
              <filter id="soft"><feGaussianBlur stdDeviation="2"/></filter>
              <g id="lamp"><rect width="50" height="50" fill="currentColor" filter="url(#soft)"/></g>
            </defs>
            """);
        Draw("items/lamps.svg", """
            <symbol id="plain" viewBox="0 0 100 50">
              <rect width="50" height="50" fill="#F00" filter="url(#soft)"/>
              <g transform="translate(50)"><rect width="50" height="50" fill="#00F" filter="url(#soft)"/></g>
            </symbol>
            <symbol id="shared" viewBox="0 0 100 50"><use href="#lamp" color="#F00"/><use href="#lamp" color="#00F" x="50"/></symbol>
            """);
        Build();
        foreach (var name in new[] { "Items/Plain", "Items/Shared" })
        {
            Assert.Equal(SkiaSharp.SKColors.Red, Colour(name, 0.25f, 0.5f));
            Assert.Equal(SkiaSharp.SKColors.Blue, Colour(name, 0.75f, 0.5f));
        }
    }

    [Fact]
    public void A_place_has_a_quiet_twin_without_what_is_loud()
    {
        Draw("new-map-assets/place.svg", """
            <symbol id="new-map-001" viewBox="0 0 40 40" data-file="webp" data-quiet="new-map-game-001">
              <rect width="40" height="40" fill="#4C8"/><rect class="loud" width="40" height="40" fill="#F00"/>
            </symbol>
            """);
        Assert.Contains("art/NewMapAssets/NewMap001.webp", Build());
        Assert.InRange(Colour("NewMapAssets/NewMap001", 0.5f, 0.5f).Red, 250, 255);
        var quiet = Colour("NewMapAssets/NewMapGame001", 0.5f, 0.5f);
        Assert.True(quiet.Green > quiet.Red && quiet.Green is > 120 and < 0xCC, $"{quiet} should be a darker green.");
    }

    [Theory]
    [InlineData("""<symbol id="a" viewBox="0 0 9 9"><use href="#b"/></symbol>""", "(1): error: nothing has the id \"b\"")]
    [InlineData("""<symbol id="a" viewBox="0 0 9 9"><use href="#b"/><defs><g id="b"><use href="#b"/></g></defs></symbol>""", "refers to itself")]
    [InlineData("""<symbol id="a" viewBox="0 0 9 9"><use href="other.svg#b"/></symbol>""", "points outside")]
    [InlineData("""<symbol id="a" viewBox="0 0 9 9"><rect width="9" height="9" fill="#GG0000"/></symbol>""", "\"#GG0000\" is no colour")]
    [InlineData("""<symbol id="a" viewBox="0 0 9 9"/>""", "shows nothing")]
    [InlineData("""<symbol id="a"/>""", "viewBox")]
    [InlineData("""<symbol id="a" viewBox="0 0 9 9" data-slice="1 2"/>""", "4 numbers")]
    [InlineData("""<symbol id="1" viewBox="0 0 9 9"/>""", "begin with a letter")]
    [InlineData("""<symbol id="a-b" viewBox="0 0 9 9"/><symbol id="aB" viewBox="0 0 9 9"/>""", "exists already")]
    [InlineData("""<symbol id="a">""", "not well-formed")]
    public void A_fault_names_its_file_and_what_is_wrong(string symbols, string complaint)
    {
        Draw("items/wrong.svg", symbols);
        var thrown = Assert.ThrowsAny<Exception>(() => Build());
        var fault = Assert.IsType<ContentFault>(thrown is AggregateException several ? several.Flatten().InnerExceptions[0] : thrown);
        Assert.Contains("wrong.svg", fault.Message);
        Assert.Contains(complaint, fault.Message);
    }

    private static Area Rounded(Area area) => new(Rounded(area.X), Rounded(area.Y), Rounded(area.Width), Rounded(area.Height));

    private static Edges Rounded(Edges edges) => new(Rounded(edges.Left), Rounded(edges.Top), Rounded(edges.Right), Rounded(edges.Bottom));

    private static float Rounded(float length) => MathF.Round(length, 4);
}
