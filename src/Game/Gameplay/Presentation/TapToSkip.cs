namespace Lumo.Game.Gameplay;

/// <summary>Takes a tap anywhere on the board as the wish to skip what follows a win. At first it says so.</summary>
public sealed class TapToSkip(Text words, Sprite plate, SceneObject area) : Component
{
    private const float FadeSeconds = 0.5f, PulseSeconds = 0.8f, PulseSize = 1.1f, ReadingSeconds = 1;

    public void Show(bool saysSo)
    {
        area.Active = true;
        if (!saysSo) return;
        words.Object.Active = true;
        words.Words = Localization.Get(Term.TapToSkip);
        (words.Alpha, plate.Alpha) = (0, 0);
        words.FadeTo(1, FadeSeconds);
        plate.FadeTo(1, FadeSeconds);
        words.Object.ScaleTo(PulseSize, PulseSeconds).Ease(Ease.OutSine).Loop(repeat: Repeat.BackAndForth);
    }

    /// <summary>It has been read by now, and the cheering needs the room. A tap still skips.</summary>
    public void FadeWords()
    {
        words.FadeTo(0, FadeSeconds).After(ReadingSeconds);
        plate.FadeTo(0, FadeSeconds).After(ReadingSeconds);
    }

    /// <summary>Builds it hidden, right above the boosters; it does something when it is tapped.</summary>
    public static TapToSkip Build(BoosterManager boosters, Action tapped)
    {
        var words = new Text { Size = 5, Layer = Layers.UI, Order = 211, Style = new TextStyle { Outline = 0.1f, OutlineInk = Color.Hex("#3A2A66") } };
        var area = new SceneObject("Area", z: -1, tag: SpriteButtonListener.SpriteButtonTag, active: false) { new Collider(30, 18, new(0, 3)), new EventBasedButton(tapped) };
        // high boards reach as far down as the words
        var ground = Kit.Stretched(Art.Ui.Pill, default, new(3.6f, 0.85f));
        var plate = ground.Get<Sprite>()!;
        (plate.Layer, plate.Order) = (Layers.UI, 210);
        var made = new TapToSkip(words, plate, area);
        _ = new SceneObject("TapToSkip", at: new(-boosters.Object.LocalPosition.X, 1.75f)) { made, area, new SceneObject("Words", active: false) { words, ground } }.Enter(boosters.Object);
        return made;
    }
}
