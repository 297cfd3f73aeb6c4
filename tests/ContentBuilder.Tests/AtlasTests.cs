using SkiaSharp;

namespace Lumo.ContentBuilder.Tests;

public class AtlasTests : Workshop
{
    [Theory]
    [InlineData(1, 50, 1)]
    [InlineData(400, 300, 1)]
    [InlineData(90, 1500, 4)]
    public void Every_box_has_a_place_of_its_own(int count, int largest, int fewestPages)
    {
        var random = new Random(7);
        var boxes = Enumerable.Range(0, count).Select(_ => new SKSizeI(random.Next(1, largest), random.Next(1, largest))).ToList();
        var pages = AtlasPacker.Pack(boxes);

        Assert.True(pages.Count >= fewestPages);
        Assert.Equal(Enumerable.Range(0, count), pages.SelectMany(page => page.Places).Select(place => place.Box).Order());
        foreach (var page in pages)
        {
            var areas = page.Places.Select(place => SKRectI.Create(place.Place, boxes[place.Box])).ToList();
            Assert.All(areas, area => Assert.True(SKRectI.Create(page.Size).Contains(area)));
            for (var i = 0; i < areas.Count; i++)
                Assert.DoesNotContain(areas.Skip(i + 1), areas[i].IntersectsWith);
        }

        var room = pages.Sum(page => (long)page.Size.Width * page.Size.Height);
        if (count > 1) Assert.InRange(boxes.Sum(box => (double)box.Width * box.Height) / room, 0.85, 1);
    }

    [Fact]
    public void The_edge_of_a_full_picture_goes_on_around_it_and_its_place_suits_smaller_copies()
    {
        Draw("items/tile.svg", """<symbol id="tile" viewBox="0 0 20 20"><rect width="20" height="20" fill="#0F0"/></symbol>""");
        Build();
        var tile = Picture("Items/Tile");
        using var texture = SKBitmap.Decode(At($"artifacts/content/{tile.Texture.File}"));
        Assert.All([tile.Source.X, tile.Source.Y, texture.Height], place => Assert.Equal(0, place % 4));
        var around = SKRectI.Create((int)tile.Source.X - 4, (int)tile.Source.Y - 4, 20 + 8, 20 + 8);
        for (var x = around.Left; x < around.Right; x++)
            for (var y = around.Top; y < around.Bottom; y++)
                Assert.Equal(SKColors.Lime, texture.GetPixel(x, y));
    }
}
