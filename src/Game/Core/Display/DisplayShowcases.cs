using Lumo.Game.Core.Dialogs;

namespace Lumo.Game.Core.Display;

/// <summary>Small effects of the interface, to be looked at.</summary>
internal static class DisplayShowcases
{
    [Showcase("TextEffects")]
    private static void TextEffects()
    {
        var bow = new Curve(new(0, 0, Out: 4), new(0.5f, 1), new(1, 0, In: -4));
        var curved = new Text("Lantern Harbor") { Size = 9, Style = Inks.Title };
        var popping = new Text("Episode complete!") { Size = 8, Style = Inks.TitleOnViolet };
        var wave = new TextWave(popping) { CurveScale = 0.25f };
        new SceneObject("Curved", at: new(0, 4)) { curved, new TextCurver(curved, bow) }.Enter();
        new SceneObject("Popping", at: new(0, 1)) { popping, wave }.Enter();
        wave.Animate();
        TipsPanel.Create("A remark that rises");
    }

    [Showcase("SunRays")]
    private static void SunRays() => new SceneObject("Fan")
    {
        new SunRays
        {
            Count = 12,
            RayAngle = 14,
            RayLength = 7,
            RayColorInner = Color.Hex("#FFF3B0"),
            RayColorMid = Color.Hex("#FFC83080"),
            RayColorOuter = Color.Hex("#FFC83000"),
        },
        new SceneObject(at: new(0.6f, -5)) { new BitmapNumberDisplay(Layers.UI, 3) },
    }.Enter().GetBelow<BitmapNumberDisplay>()!.Show(305);
}
