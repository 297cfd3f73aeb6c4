namespace Lumo.Game.Gameplay;

/// <summary>What the panel above the board looks like.</summary>
public static class TopPanelLook
{
    private const int GoalOrder = 11;

    private static readonly TextStyle MovesStyle = Inks.Dark with { Outline = 0.06f, OutlineInk = Color.Hex("#FFF6D8") };

    private static readonly ParticleRecipe Ring = new()
    {
        Pictures = [Art.Effects.Ring],
        Duration = 0.1f,
        Bursts = [new(0, 1, 1)],
        Life = 0.35f,
        Size = 1.1f,
        Growth = new(new(0, 0.5f, 0, 3), new(1, 1.2f)),
        Colors = [Color.Hex("#FFD75E")],
        Opacity = new(new(0, 0.9f), new(1, 0)),
    };

    private static readonly ParticleRecipe Stars = new()
    {
        Pictures = [Art.Effects.Star],
        Duration = 0.1f,
        Bursts = [new(0, 7, 9)],
        Life = (0.4f, 0.65f),
        Speed = (1.6f, 3.2f),
        Drag = 2.5f,
        Size = (0.16f, 0.3f),
        Angle = (0, 360),
        Spin = (-220, 220),
        Pull = new(0, -3),
        Colors = [Color.Hex("#FFD24A"), Color.Hex("#FFF0A8"), Color.Hex("#FF9AC8")],
    };

    /// <summary>Builds it around the middle of its ground.</summary>
    public static HalyardTopPanel Build()
    {
        var bar = BuildScoreBar();
        var moves = new Text { Size = 11.4f, Style = MovesStyle, Box = new(2, 1.4f), Fits = true, Layer = Layers.UI, Order = 12 };
        Sprite light = new(Art.Panel.MovesLight) { Layer = Layers.UI, Order = 2 }, alarm = new(Art.Panel.MovesAlarm) { Layer = Layers.UI, Order = 3 };
        var mascot = BuildMascot();

        var goals = new SortingGroup { Layer = Layers.UI, Order = 2 };
        var tray = new SceneObject("Goals", at: new(2.01f, -0.68f)) { goals, new Sprite(Art.Panel.GoalTray) };
        var slots = Enumerable.Range(0, 4).Select(static _ => BuildGoal()).ToArray();
        var lines = Enumerable.Range(0, 3).Select(static _ => Draw(Art.Panel.GoalLine, 5)).ToArray();
        foreach (var slot in slots) tray.Add(slot.Object);
        foreach (var line in lines) tray.Add(line);

        var panel = new HalyardTopPanel
        {
            GoalPanel = goals,
            GoalUIList = slots,
            GoalLines = lines,
            MovesLeftText = moves,
            MovesLight = light,
            MovesAlarm = alarm,
            ScoreBar = bar,
            Mascot = mascot,
        };
        _ = new SceneObject("TopPanel")
        {
            panel,
            new Sprite(Art.Panel.Ground) { Layer = Layers.UI },
            new SceneObject("Moves", at: new(-2.49f, -0.24f))
            {
                bar.Object,
                new SceneObject("Light", at: new(0, -0.08f)) { light, alarm },
                Draw(Art.Panel.MovesLantern, 4, at: new(0, -0.08f)),
                new SceneObject("MovesLeft", at: new(0.02f, -0.14f)) { moves },
            },
            tray,
            mascot.Object,
        };
        return panel;
    }

    /// <summary>Pip sits on the panel's edge.</summary>
    private static PlayDogSkeletonAni BuildMascot()
    {
        var animator = new Animator();
        var mascot = new PlayDogSkeletonAni(animator);
        var pip = PipLook.Build();
        pip.LocalPosition = new(3.22f, 0.12f, 0);
        pip.LocalScale = new(0.85f);
        pip.Add(new SortingGroup { Layer = Layers.UI, Order = 15 });
        pip.Add(animator);
        pip.Add(mascot);
        return mascot;
    }

    private static TopPanelGoalUI BuildGoal()
    {
        var icon = new Sprite { Layer = Layers.UI, Order = GoalOrder };
        var count = new Text { Style = Inks.Dark, Fits = true, Layer = Layers.UI, Order = GoalOrder + 1 };
        var check = Draw(Art.Ui.BadgeCheck, GoalOrder + 2, shown: false);
        Particles ring = Effect(Ring), stars = Effect(Stars), glitter = Effect(Stars);
        var slot = new TopPanelGoalUI { GoalImage = icon, CountText = count, CheckImage = check, RingParticle = ring, StarParticle = stars, CheckParticle = glitter };
        check.Add(glitter);
        _ = new SceneObject("Goal", active: false)
        {
            slot,
            new SceneObject("Icon") { icon, ring, stars },
            new SceneObject("Count") { count },
            check,
        };
        return slot;
    }

    private static ScoreBar BuildScoreBar()
    {
        var light = new Sprite(Art.Panel.ArcLight) { Effect = new Effect(Effects.Arc), Layer = Layers.UI, Order = 6 };
        var tip = Draw(Art.Panel.ArcTip, 7);
        var stars = Enumerable.Range(0, 3).Select(static _ => BuildStar()).ToArray();
        var bar = new ScoreBar { FillSpriteRenderer = light, Tip = tip, Stars = stars };
        var made = new SceneObject("ScoreBar") { bar, light, Draw(Art.Panel.ArcGroove, 5), tip };
        foreach (var star in stars) made.Add(star.Object);
        return bar;
    }

    private static ScoreBarStar BuildStar()
    {
        var lit = new Sprite(Art.Panel.ArcStar) { Enabled = false, Layer = Layers.UI, Order = 9 };
        var burst = Effect(Stars);
        var star = new ScoreBarStar { WinStar = lit, Particle = burst };
        _ = new SceneObject("Star")
        {
            star,
            new SortingGroup { Layer = Layers.UI, Order = 8 },
            new Sprite(Art.Panel.ArcStarOff) { Layer = Layers.UI, Order = 8 },
            burst,
            new SceneObject("WinStar") { lit },
        };
        return star;
    }

    private static Particles Effect(ParticleRecipe recipe) => new(recipe) { PlaysOnWake = false, Layer = Layers.UI, Order = GoalOrder + 3 };

    private static SceneObject Draw(Picture picture, int order, Vector2 at = default, bool shown = true) =>
        new(picture.Name, at: at, active: shown) { new Sprite(picture) { Layer = Layers.UI, Order = order } };
}
