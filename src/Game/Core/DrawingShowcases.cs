namespace Lumo.Game.Core;

/// <summary>What drawing can do, to be looked at when it changes.</summary>
internal static class DrawingShowcases
{
    [Showcase("Sprites")]
    private static void Sprites()
    {
        var board = new SceneObject("Sprites") { new Sprite(Art.NewMapAssets.NewMapGame001) { Color = new(0.86f, 0.86f, 0.86f) } }.Enter();
        Picture[] cubes =
        [
            Art.Items.SolidColorRed, Art.Items.SolidColorBlue, Art.Items.SolidColorGreen,
            Art.Items.SolidColorYellow, Art.Items.SolidColorPurple, Art.Items.SolidColorOrange,
        ];
        for (var x = 0; x < 7; x++)
            for (var y = 0; y < 7; y++)
                board.Add(new SceneObject(at: new(x - 3, y - 3)) { new Sprite(cubes[(x * 3 + y * 5) % cubes.Length]) { Order = y } });
    }
}
