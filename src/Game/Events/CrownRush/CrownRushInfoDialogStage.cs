using Lumo.Game.Gameplay;

namespace Lumo.Game.Events;

/// <summary>A row of the crown rush dialog: some crowns, and what they put onto the board. The row of the player's crowns is golden.</summary>
public sealed class CrownRushInfoDialogStage : Component
{
    private const float CrownHeight = 0.6f, FadeInSeconds = 1.2f, FadeOutSeconds = 0.5f;

    private static readonly Vector2 Size = new(4.7f, 1.45f);
    private static readonly Color Faded = Color.Hex("#D9B98A"), Strong = Color.Hex("#C9660F");

    private static readonly ParticleRecipe Shine = Debris.Sparkles with
    {
        Bursts = [new(0, 9, 11), new(0.15f, 5, 6), new(0.35f, 4, 5)],
        Duration = 0.4f,
        Life = (0.4f, 0.8f),
        Speed = (0.4f, 1.8f),
        Size = (0.25f, 0.5f),
        Area = new(1, 0.35f),
        Colors = [Color.White, Debris.Gold],
    };

    private readonly Sprite _arrow = new(Art.Ui.Arrow) { Color = Faded };
    private readonly Sprite _highlight = new(Art.Ui.RowOwn) { Size = Kit.ToPicture(Size), Alpha = 0 };
    private readonly Particles _shine = new(Shine) { PlaysOnWake = false };
    private readonly SceneObject _crowns;

    private CrownRushInfoDialogStage(int crowns) => _crowns = CrownRow.Build(crowns, new(-1.2f, 0.02f), CrownHeight);

    /// <param name="crowns">How many.</param>
    /// <param name="at">Middle of the row.</param>
    public static CrownRushInfoDialogStage Build(int crowns, Vector2 at)
    {
        var stage = new CrownRushInfoDialogStage(crowns);
        _ = new SceneObject("Stage " + crowns, at: at)
        {
            stage,
            Kit.Stretched(Art.Ui.Row, default, Size),
            new SceneObject("Highlight", scale: Kit.PictureScale) { stage._highlight },
            stage._crowns,
            new SceneObject("Arrow", at: new(0.2f, 0.05f), scale: 0.4f * Kit.PictureScale) { stage._arrow },
            Items(Art.Ui.Rocket, crowns, 0.88f),
            Items(Art.Ui.Bomb, crowns, 1.7f),
            new SceneObject("Shine", at: new(-1.2f, 0.1f)) { stage._shine },
        };
        return stage;
    }

    /// <param name="selected">The player has these crowns.</param>
    /// <param name="fades">Let it be seen how that changes.</param>
    public void SetStatus(bool selected, bool fades)
    {
        _arrow.Color = selected ? Strong : Faded;
        _highlight.KillTweens();
        if (fades) _highlight.FadeTo(selected ? 1 : 0, selected ? FadeInSeconds : FadeOutSeconds);
        else _highlight.Alpha = selected ? 1 : 0;
    }

    public void PlayShine() => _shine.Play();

    public void PlayBounceAnimation() => new Sequence().Of(_crowns)
        .Append(_crowns.ScaleTo(1.15f, 0.1f).Ease(Ease.OutCubic))
        .Append(_crowns.ScaleTo(0.8f, 0.1f).Ease(Ease.OutSine))
        .Append(_crowns.ScaleTo(1, 0.8f).Ease(Ease.OutElastic));

    private static SceneObject Items(Picture picture, int count, float x) => new(picture.Name, at: new(x, 0.04f))
    {
        ItemPictures.Draw(picture, default, 0.76f),
        new SceneObject("Badge", at: new(0.28f, -0.28f), scale: 0.6f)
        {
            new SceneObject("Ground", scale: Kit.PictureScale) { new Sprite(Art.Ui.BadgeCount) },
            new SceneObject("Count") { new Text(count.ToString()) { Style = Inks.Dark, Size = 4.4f } },
        },
    };
}
