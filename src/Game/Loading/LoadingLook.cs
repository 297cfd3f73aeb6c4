using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Loading;

/// <summary>The pictures of the loading screen: the game's logo at the start, later friends who tell about special items.</summary>
internal static class LoadingLook
{
    private static readonly Part Logo = new("Logo"), Scenery = new("Scenery");

    /// <summary>Hops once when the game is there, and breathes from then on.</summary>
    private static readonly Clip Welcome = new("Welcome", 4)
    {
        { Logo, Moves.ScaleX, (0, 1), (0.25f, 1), (0.37f, 1.09f), (0.55f, 0.94f), (0.72f, 1.07f), (0.95f, 1), (2.4f, 1.03f), (4, 1) },
        { Logo, Moves.ScaleY, (0, 1), (0.25f, 1), (0.37f, 0.9f), (0.55f, 1.12f), (0.72f, 0.97f), (0.95f, 1), (2.4f, 1.03f), (4, 1) },
        { Logo, Moves.Y, (0, 2.1f), (0.37f, 2), (0.55f, 2.65f, Ease.OutSine), (0.72f, 2, Ease.InSine), (0.95f, 2.1f) },
    };

    /// <summary>Comes nearer and goes back, so that nobody takes the wait for the end.</summary>
    private static readonly Clip Drift = new("Drift", 8, loops: true)
    {
        { Scenery, Moves.Scale, (0, 1), (4, 1.06f), (8, 1) },
    };

    private static readonly ParticleRecipe Twinkles = new()
    {
        Pictures = [Art.Ui.Twinkle],
        Loops = true,
        Rate = 9,
        Delay = 0.5f,
        Life = (0.5f, 0.9f),
        Size = (0.25f, 0.6f),
        Area = new(3, 2.6f),
        Growth = new(new(0, 0), new(0.4f, 1), new(1, 0)),
    };

    public static LoadingPanel Build(LoadingType type, string? bottomLineKey) => type switch
    {
        LoadingType.Initial => Splash(),
        LoadingType.Loading or LoadingType.FacebookLoading => Plain(bottomLineKey ?? Term.Loading),
        LoadingType.ToMap => Info(bottomLineKey == Term.Refreshing ? LoadingType.Hodge : FriendAfter(LevelBuilder.CurrentLevelNo), bottomLineKey),
        _ => Info(type, bottomLineKey),
    };

    private static LoadingType FriendAfter(int level) => level switch
    {
        1 or 3 => LoadingType.Fennick,
        2 => LoadingType.Hodge,
        4 => LoadingType.Mirelle,
        5 => LoadingType.RandomRocket,
        _ => Chance.Looks.Pick([LoadingType.Hodge, LoadingType.Fennick, LoadingType.Mirelle]),
    };

    private static LoadingPanel Info(LoadingType type, string? bottomLineKey)
    {
        var (picture, hint) = type switch
        {
            LoadingType.Rocket or LoadingType.Fennick or LoadingType.RandomRocket => (Art.Loading.Loading_Rocket, Term.HintRocket),
            LoadingType.Discoball or LoadingType.Mirelle => (Art.Loading.Loading_Disco, Term.HintDisco),
            LoadingType.DoubleBomb => (Art.Loading.Loading_DoubleBomb, Term.HintDoubleBomb),
            LoadingType.DoubleRocket => (Art.Loading.Loading_Rocketng, Term.HintDoubleRocket),
            LoadingType.RocketBomb => (Art.Loading.Loading_RocketBomb, Term.HintRocketBomb),
            _ => (Art.Loading.Loading_Bomb, Term.HintBomb),
        };
        var panel = Build(new Sprite(picture), Kit.Label(bottomLineKey ?? hint, default, Inks.Light, 5, 7.2f));
        panel.Object.Add(new SceneObject("Twinkles") { new Particles(Twinkles with { Area = new(8, 9), Delay = 0 }) });
        var animator = new Animator();
        panel.Object.Add(animator);
        animator.Play(Drift);
        return panel;
    }

    /// <summary>For services outside of the game, which take their time.</summary>
    private static LoadingPanel Plain(string words)
    {
        var panel = Build(new Sprite(Picture.White) { Color = Color.Hex("#231750") }, words: null);
        panel.Object.Add(Kit.Label(words, new(0, -0.6f), Inks.Light, 5, 7.2f));
        var spinner = LoadingIndicator.Build();
        spinner.Get<Sprite>()!.Color = Inks.Light.Ink;
        (spinner.LocalPosition, spinner.Active) = (new(0, 0.6f, 0), true);
        panel.Object.Add(spinner);
        return panel;
    }

    /// <summary>The place where the player goes on, with the logo over it.</summary>
    private static LoadingPanel Splash()
    {
        var isChinese = BelmoradLocalizationManager.SelectedLanguage == ELanguageID.CHINESE_SIMPLIFIED;
        var logo = new SceneObject("Logo", at: new(0, 2.1f), part: Logo) { new Sprite(isChinese ? Art.Loading.Logo_ch : Art.Loading.Logo_) };
        var panel = Build(new Sprite(Episodes.MapPicture(Episodes.OfLevel(LevelHelper.Instance.NextLevel))), words: null);
        var animator = new Animator();
        panel.Object.Add(new SceneObject("Welcome", at: new(0, -0.7f), scale: 1.35f)
        {
            animator,
            logo,
            new SceneObject("Twinkles", at: new(0, 2.1f)) { new Particles(Twinkles) },
        });
        animator.Play(Welcome);
        return panel;
    }

    private static LoadingPanel Build(Sprite picture, SceneObject? words)
    {
        World.Current.Drawing.Expect(picture.Picture!);
        var panel = new LoadingPanel(picture, words);
        _ = new SceneObject("Panel") { new SortingGroup { Layer = Layers.LoadingScreen }, panel, new SceneObject("Scenery", part: Scenery) { new SceneObject("Picture") { picture } } };
        if (words != null) panel.Object.Add(words);
        return panel;
    }
}
