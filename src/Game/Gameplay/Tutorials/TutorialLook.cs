namespace Lumo.Game.Gameplay;

/// <summary>What tutorials are made of. Places are those of the board's cells.</summary>
public static class TutorialLook
{
    /// <summary>Time in which words pop up.</summary>
    public const float PopSeconds = 0.4f;

    /// <summary>From the middle of the panel to the tips of his ears.</summary>
    public const float HeightOfHodge = 3.4f;

    /// <summary>The dark lies below all that is lifted, the rest above.</summary>
    private const int DarkOrder = -1, CornerOrder = 19999, PointerOrder = 20000, WordsOrder = 20001, FingerOrder = 20002;

    private const float PanelScale = 1.12f;

    /// <summary>Nearer to the player's finger than the dark, but not than dialogs.</summary>
    private const float Near = -1;

    private static readonly Vector2 PanelSize = new(7.3f, 1.85f);

    private static readonly ParticleRecipe Touch = new()
    {
        Pictures = [Art.Effects.Ring],
        Duration = 0.1f,
        Bursts = [new(0, 1, 1)],
        Life = 0.45f,
        Size = 1.3f,
        Growth = new(new(0, 0.3f, 0, 3), new(1, 1.1f)),
        Colors = [Color.Hex("#FFF4C0")],
        Opacity = new(new(0, 1), new(1, 0)),
    };

    /// <param name="at">Where the lower left cell lies.</param>
    /// <param name="tapped">What a tap on the dark does.</param>
    /// <param name="things">What lies on it.</param>
    public static TutorialSheet Sheet(Vector3 at, Action tapped, ReadOnlySpan<SceneObject> things)
    {
        var dark = new DarkSheet { Layer = Layers.Tutorial, Order = DarkOrder, Color = Color.Hex("#0E0838").WithAlpha(0.68f) };
        var cover = new Collider(60, 60);
        var sheet = new TutorialSheet(dark, cover);
        var made = new SceneObject("TutorialSheet", tag: SpriteButtonListener.SpriteButtonDialogTag) { sheet, dark, cover, new EventBasedButton(tapped) };
        foreach (var thing in things) made.Add(thing);
        made.LocalPosition = at;
        made.Enter();
        return sheet;
    }

    /// <summary>Lets cells be seen, with gold around the corners of what they make together.</summary>
    /// <param name="cells">They make one opening where they touch.</param>
    /// <param name="margin">How much is seen around them.</param>
    public static SceneObject Holes(IEnumerable<(int X, int Y)> cells, float margin = 0)
    {
        var open = cells.ToHashSet();
        var holes = new SceneObject("Holes");
        foreach (var (x, y) in open)
        {
            var hole = new SceneObject("Hole", at: new(x, y)) { new Hole(1 + 2 * margin, 1 + 2 * margin) };
            for (var turn = 0; turn < 4; turn++)
            {
                // the upper left corner, turned against the clock
                var (right, up) = turn switch { 0 => (-1, 1), 1 => (-1, -1), 2 => (1, -1), _ => (1, 1) };
                if (!open.Contains((x + right, y)) && !open.Contains((x, y + up)))
                    hole.Add(new SceneObject("Corner", at: new Vector2(right, up) * (0.5f + margin), angle: 90 * turn) { new Sprite(Art.Ui.FrameCorner) { Layer = Layers.Tutorial, Order = CornerOrder } });
            }
            holes.Add(hole);
        }
        return holes;
    }

    /// <summary>A finger that taps a cell. Most of the time it leaves the cell to be seen.</summary>
    public static SceneObject Finger(int x, int y)
    {
        Vector2 away = new(0.3f, -0.62f);
        var touch = new Particles(Touch) { PlaysOnWake = false, Layer = Layers.Tutorial, Order = FingerOrder - 1 };
        var hand = new SceneObject("Hand", at: away) { new Sprite(Art.Ui.Finger) { Layer = Layers.Tutorial, Order = FingerOrder } };
        var finger = new SceneObject("Finger", at: new(x + 0.1f, y - 0.12f), scale: 0.1f) { hand, touch };
        finger.ScaleTo(1, PopSeconds).Ease(Ease.OutBack);
        new Sequence().Of(hand)
            .Append(hand.LocalMoveTo(Vector2.Zero, 0.26f).Ease(Ease.InQuad))
            .Call(() => touch.Play())
            .Append(hand.ScaleTo(0.92f, 0.08f))
            .Append(hand.ScaleTo(1, 0.12f))
            .Join(hand.LocalMoveTo(away, 0.42f).Ease(Ease.OutQuad))
            .Interval(0.4f)
            .Loop();
        return finger;
    }

    /// <summary>An arrow that bobs towards a place.</summary>
    /// <param name="at">Where its tip rests.</param>
    /// <param name="angle">0 points down.</param>
    /// <param name="scale">Its size.</param>
    public static SceneObject Pointer(Vector2 at, float angle = 0, float scale = 1)
    {
        // its light comes from above, wherever it points
        var (picture, turned) = angle == 180 ? (Art.Ui.PointerUp, -180) : (Art.Ui.Pointer, 0);
        var arrow = new SceneObject("Arrow") { new SceneObject("Picture", angle: turned) { new Sprite(picture) { Layer = Layers.Tutorial, Order = PointerOrder } } };
        arrow.LocalMoveYTo(0.4f, 0.5f).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
        return new SceneObject("Pointer", at: at, angle: angle, scale: scale) { arrow };
    }

    /// <summary>Hodge leans on a panel and explains.</summary>
    /// <param name="words">What he says.</param>
    /// <param name="at">Middle of the panel.</param>
    /// <param name="next">What the button does; null for none.</param>
    public static SceneObject Words(string words, Vector2 at, Action? next)
    {
        var panel = new SceneObject("Words", at: at, z: Near, scale: 0.5f)
        {
            new SortingGroup { Layer = Layers.Tutorial, Order = WordsOrder },
            new SceneObject("Hodge", at: new(-2.1f, PanelSize.Y / 2 - 0.08f), scale: 0.62f) { new Sprite(Art.Figures.HodgeLeaning) },
            Kit.Stretched(Art.Ui.TutorialPanel, new(0, -4 * Kit.Pixel), PanelSize + new Vector2(20, 32) * Kit.Pixel),
            Kit.Paragraph(new Text(words), new(0, next == null ? 0.02f : 0.1f), Inks.Dark, 4.6f, new(PanelSize.X - 0.6f, next == null ? 1.35f : 1.2f)),
        };
        if (next != null) panel.Add(PushButton.Build(Term.Continue, ButtonLook.Mint, new(1.95f, -PanelSize.Y / 2 - 0.4f), 2.6f, next, fontSize: 5));
        panel.ScaleTo(PanelScale, PopSeconds).Ease(Ease.OutBack);
        return panel;
    }
}
