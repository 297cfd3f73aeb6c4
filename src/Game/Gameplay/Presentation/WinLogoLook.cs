namespace Lumo.Game.Gameplay;

/// <summary>The game's logo, which bursts open: first the burst, then letter after letter, and the star last.</summary>
internal static class WinLogoLook
{
    private const float FirstLetter = 0.04f, LetterInterval = 0.05f, LetterSeconds = 0.32f, Drop = 0.7f, PlateSeconds = 0.15f;
    private const float Leave = 2.05f, LeaveSeconds = 0.3f;

    private static readonly Vector2 Star = new(0, 1.55f);

    private static readonly IReadOnlyList<(Picture Picture, Vector2 At, float Angle)> Latin =
    [
        (Art.Logo.LetterL, new(-1.53f, 0.03f), 5.9f), (Art.Logo.LetterU, new(-0.73f, 0.1f), 2.8f), (Art.Logo.LetterM, new(0.28f, 0.11f), -1.1f),
        (Art.Logo.Lantern, new(1.42f, 0.04f), -5.4f),
        (Art.Logo.LetterB, new(-1.38f, -1.31f), 4.8f), (Art.Logo.LetterUSmall, new(-0.56f, -1.26f), 1.9f), (Art.Logo.LetterR, new(0.14f, -1.25f), -0.5f),
        (Art.Logo.LetterS, new(0.82f, -1.27f), -2.9f), (Art.Logo.LetterT, new(1.5f, -1.32f), -5.2f),
    ];

    private static readonly IReadOnlyList<(Picture Picture, Vector2 At, float Angle)> Chinese =
    [
        (Art.Logo.LetterLiu, new(-0.79f, 0.06f), 4), (Art.Logo.LetterGuang, new(0.8f, 0.06f), -4),
        (Art.Logo.LetterBao, new(-0.79f, -1.46f), 3), (Art.Logo.LetterBao, new(0.8f, -1.46f), -3),
    ];

    /// <summary>Builds it in motion, over everything of the level.</summary>
    public static SceneObject Play()
    {
        var isChinese = BelmoradLocalizationManager.SelectedLanguage == ELanguageID.CHINESE_SIMPLIFIED;
        var logo = new SceneObject("Logo", scale: 1.45f * Kit.ScaleFor(11, 8)) { new SortingGroup { Layer = Layers.UI, Order = 200 } };
        var show = new Sequence().Of(logo);
        var light = new Sprite(Art.Effects.Glow) { Color = Color.Hex("#FFC46A").WithAlpha(0), Glows = true };
        logo.Add(new SceneObject("Light", scale: 7.5f) { light });
        show.Insert(0.05f, light.FadeTo(0.6f, 0.3f));
        Pop(Art.Logo.Burst, default, 0, 0.38f);
        // the dark rim of all letters: without them it would be a mere blot
        var plate = new Sprite(isChinese ? Art.Logo.ChinesePlate : Art.Logo.Plate) { Alpha = 0 };
        logo.Add(new SceneObject("Plate") { plate });
        var letters = isChinese ? Chinese : Latin;
        for (var i = 0; i < letters.Count; i++)
        {
            var (picture, at, angle) = letters[i];
            var start = FirstLetter + LetterInterval * i;
            var letter = Pop(picture, at + new Vector2(0, Drop), start, LetterSeconds, angle);
            show.Insert(start, letter.LocalMoveTo(at, LetterSeconds).Ease(Ease.OutBounce));
        }
        var last = FirstLetter + LetterInterval * letters.Count;
        show.Insert(last, plate.FadeTo(1, PlateSeconds));
        var star = Pop(Art.Logo.Star, Star, last, 0.35f);
        show.Insert(last, star.TurnBy(360, 0.5f).Ease(Ease.OutBack))
            .CallAt(last + 0.2f, () => star.Add(new SceneObject { new Particles(Debris.Sparkles with { Bursts = [new(0, 10, 12)], Speed = (2, 5), Size = (0.3f, 0.6f) }) }))
            .Insert(Leave, logo.ScaleTo(0, LeaveSeconds).Ease(Ease.InBack));
        return logo.Enter();

        SceneObject Pop(Picture picture, Vector2 at, float start, float seconds, float angle = 0)
        {
            var piece = new SceneObject(picture.Name, at: at, angle: angle, scale: 0) { new Sprite(picture) };
            logo.Add(piece);
            show.Insert(start, piece.ScaleTo(1, seconds).Ease(Ease.OutBack, 2));
            return piece;
        }
    }
}
