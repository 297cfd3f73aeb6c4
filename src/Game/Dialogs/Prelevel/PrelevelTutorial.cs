namespace Lumo.Game.Dialogs;

/// <summary>Darkens the dialog but for its boosters, and tells what they are for. They can be tried at once.</summary>
internal static class PrelevelTutorial
{
    private const float FadeSeconds = 0.3f, Dark = 160 / 255f;

    /// <summary>Above everything else in the dialog.</summary>
    private const int DarkOrder = 500, LiftedBy = 1000, WordsOrder = 2000;

    private static readonly Vector2 WordsAt = new(0, -4.25f), WordsSize = new(6.6f, 1.9f);

    /// <param name="dialog">Its buttons work again when this has ended.</param>
    public static void Show(PrelevelDialog dialog)
    {
        Lift(LiftedBy);
        foreach (var booster in dialog.Boosters) booster.Object.Get<Collider>()!.Enabled = true;

        var dark = new Sprite(Picture.White) { Order = DarkOrder, Color = Color.Hex("#0E0838").WithAlpha(0) };
        dark.FadeTo(Dark, FadeSeconds);
        var tutorial = new SceneObject("PrelevelTutorial") { new SceneObject("Dark", scale: 40) { dark } };
        var words = new SceneObject("Words", at: WordsAt, scale: 0.5f)
        {
            new SortingGroup { Order = WordsOrder },
            Kit.Stretched(Art.Ui.TutorialPanel, default, WordsSize),
            Kit.Paragraph(Term.PrelevelTutorial, new(0, 0.06f), Inks.Dark, 4.4f, WordsSize - new Vector2(0.9f, 0.9f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -1.32f), 2.6f, Close, 5),
        };
        words.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
        tutorial.Add(words);
        dialog.Object.Add(tutorial);

        void Lift(int by)
        {
            foreach (var booster in dialog.Boosters) SortingTools.IncreaseSortingLayer(booster.Object, Layers.Default, by);
        }

        void Close()
        {
            Lift(-LiftedBy);
            tutorial.Destroy();
            dialog.EnableColliders();
        }
    }
}
