namespace Lumo.Workbench;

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

    /// <summary>Lines that break by themselves, and emoji: some have pictures, others come from the system.</summary>
    [Showcase("Texts")]
    private static void Texts()
    {
        Show(5, "Well played! 👍 See you❤️tomorrow 😂😂", static text => text.Wraps = true);
        Show(3.2f, "恭喜！我们队真棒👍，周末一起冲刺排行榜吧！🎉 7号见", static text => text.Wraps = true);
        Show(1.4f, "One line that shrinks until it fits 🔥🔥🔥 into its box ⭐", static text => text.Fits = true);
        Show(-0.4f, "🦊 🤝 👍🏽 👨‍👩‍👧 🇳🇿 1️⃣ \u00e9 e\u0334 \uf8ff 🙃", static text => text.Size = 5);
        Show(-2.2f, "You have won every level! Now play against other champions, stage by stage.", static text => text.Wraps = true);
        Show(-4, "你已通过所有关卡，来和其他冠军一较高下吧，看看谁能登上榜首！", static text => text.Wraps = true);

        static void Show(float y, string words, Action<Text> change)
        {
            var text = new Text(words) { Box = new(6, 1.5f), Size = 4.4f, Style = Inks.TitleOnViolet };
            change(text);
            new SceneObject(at: new(0, y)) { text }.Enter();
        }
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
