using System.Numerics;
using Lumo.Game.Core;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;

namespace Lumo.Game.Gameplay;

/// <summary>What lies below the board: the booster bar, the settings with their fan, and all that appears when a booster is used.</summary>
public static class BoosterLook
{
    /// <summary>Of tools at work: above board and panels.</summary>
    private const int ToolOrder = 250;

    /// <summary>Of the dark sheet while a booster is ready.</summary>
    private const int DimOrder = 290;

    private const float BarX = -0.845f, GearX = 3.84f, ButtonPitch = 1.77f;

    /// <param name="bottom">The panel below the board.</param>
    /// <param name="screen">Knows where the board lies.</param>
    /// <param name="shakePanels">Scenery and board.</param>
    /// <param name="taps">Hears moves.</param>
    /// <param name="boosterTaps">Hears targets.</param>
    public static BoosterManager Build(SceneObject bottom, GamePlayCameraSizer screen, SceneObject[] shakePanels, TapListener taps, BoosterTapListener boosterTaps)
    {
        bottom.Add(new SceneObject("Bar", at: new(BarX, -0.108f)) { new Sprite(Art.Panel.BoosterBar) { Size = new(7.89f, 2.78f), Layer = Layers.UI, Order = 18 } });
        var buttons = BoosterKind.OfTheBar.Select(static (kind, i) => BuildButton(kind, new(BarX + (i - 1.5f) * ButtonPitch, 0))).ToArray();
        foreach (var button in buttons) bottom.Add(button.Object);

        var light = new SceneObject("ArmedLight", active: false)
        {
            new Sprite(Art.Panel.ArmedLight) { Order = -1 },
            new Particles(Glitter) { Order = 5 },
        };
        bottom.Add(light);
        var settings = BuildSettings(bottom);
        var manager = new BoosterManager
        {
            Taps = taps,
            BoosterTaps = boosterTaps,
            Settings = settings,
            BoosterBackground = BuildUsePanel(screen),
            Buttons = buttons,
            Boosters = BuildBoosters(buttons, screen, shakePanels),
            BoosterUseParticle = light,
        };
        settings.CurrentBoosterManager = manager;
        bottom.Add(manager);
        return manager;
    }

    private static readonly ParticleRecipe Glitter = new()
    {
        Pictures = [Art.Effects.Star4],
        Loops = true,
        Rate = 9,
        Life = (0.5f, 0.9f),
        Area = new(0.95f, 0.95f),
        Speed = (0.1f, 0.5f),
        Direction = 90,
        Spread = 30,
        Size = (0.12f, 0.34f),
        Growth = new(new(0, 0, 0, 3), new(0.4f, 1), new(1, 0)),
        Colors = [Color.White, Color.Hex("#FFE58A")],
        Glows = true,
    };

    // ---- the bar

    private static BoosterButton BuildButton(BoosterKind kind, Vector2 at)
    {
        var slot = new Sprite(Art.Ui.Slot);
        var badge = new Sprite(Art.Ui.BadgeCount) { Order = 3 };
        var amount = new Text { Style = Inks.Dark, Size = 4.2f, Box = new(0.5f, 0.5f), Fits = true, Order = 4 };
        var image = new SceneObject("Picture", at: new(0, 0.12f), scale: 1.22f) { new Sprite(kind.Picture) { Order = 2 }, Shadow() };
        var padlock = new SceneObject("Lock", at: new(0, 0.08f), scale: 0.72f, active: false) { new Sprite(Art.Ui.Padlock) { Order = 2 } };
        var collider = new Collider(ButtonPitch, 1.9f);
        var click = new EventBasedSpriteButton();
        var group = new SortingGroup { Layer = Layers.UI, Order = BoosterButton.RestingOrder };
        var button = new BoosterButton
        {
            Group = group,
            Button = click,
            Collider = collider,
            Slot = slot,
            BoosterImage = image,
            LockImage = padlock,
            Badge = badge,
            BoosterAmount = amount,
        };
        _ = new SceneObject("Booster " + kind.Item, at: at, tag: SpriteButtonListener.SpriteButtonTag)
        {
            group, button, click, collider,
            new SceneObject("Slot", at: new(0, -0.08f), scale: 0.77f) { slot },
            image,
            padlock,
            new SceneObject("Amount", at: new(0.55f, -0.54f), scale: 0.78f) { badge, new SceneObject("Number", at: new(0, 0.04f)) { amount } },
        };
        return button;

        static SceneObject Shadow() => new("Shadow", at: new(0, -0.46f), scale: 0.8f) { new Sprite(Art.Panel.ContactShadow) { Order = 1 } };
    }

    // ---- settings

    private static SettingsPanel BuildSettings(SceneObject bottom)
    {
        var gear = BuildRoundButton(Art.Ui.ButtonSettings, new(GearX, 0), SettingsPanel.RestingOrder);
        EventBasedSpriteButton quit = BuildRoundButton(Art.Ui.ButtonQuit, new(0, 5.5f), SettingsPanel.SheetOrder + 1),
            music = BuildRoundButton(Art.Ui.ButtonMusic, new(0, 3.73f), SettingsPanel.SheetOrder + 1),
            sound = BuildRoundButton(Art.Ui.ButtonSound, new(0, 1.96f), SettingsPanel.SheetOrder + 1);
        SceneObject noMusic = BuildOffMark(music), noSound = BuildOffMark(sound);
        var holder = new SceneObject("Fan", at: new(GearX, 0), active: false) { quit.Object, music.Object, sound.Object };

        var sheet = new Sprite(Picture.White) { Layer = Layers.UI, Order = SettingsPanel.SheetOrder };
        var cover = new Collider(1, 1);
        var black = new BlackPanel { CurrentBlackwindow = sheet, CurrentCollider = cover };
        new SceneObject("BlackPanel") { black, sheet, cover }.Enter();

        var settings = new SettingsPanel
        {
            BlackPanel = black,
            SettingButton = gear,
            SettingImage = gear.Object.Get<Sprite>()!,
            SettingsButtonsHolder = holder,
            Fan = [quit, music, sound],
            DisabledImageMusic = noMusic,
            DisabledImageSound = noSound,
        };
        bottom.Add(gear.Object);
        bottom.Add(holder);
        bottom.Add(settings);
        return settings;
    }

    private static EventBasedSpriteButton BuildRoundButton(Picture picture, Vector2 at, int order)
    {
        var button = new EventBasedSpriteButton();
        _ = new SceneObject(picture.Name, at: at, scale: 1.18f, tag: SpriteButtonListener.SpriteButtonTag)
        {
            button, new Collider(1.4f, 1.4f), new Sprite(picture) { Layer = Layers.UI, Order = order },
        };
        return button;
    }

    private static SceneObject BuildOffMark(EventBasedSpriteButton button)
    {
        var mark = new SceneObject("Off", active: false) { new Sprite(Art.Ui.OffMark) { Layer = Layers.UI, Order = SettingsPanel.SheetOrder + 2 } };
        button.Object.Add(mark);
        return mark;
    }

    // ---- what a booster that is ready tells

    private static BoosterUseBackgroundPanel BuildUsePanel(GamePlayCameraSizer screen)
    {
        Sprite top = Sheet(Layers.UI, DimOrder), center = Sheet(Layers.Default, 0), bottom = Sheet(Layers.UI, DimOrder);
        var image = new Sprite { Order = 3 };
        var name = new Text { Style = Inks.Outlined("#FFE58A", "#1E1450"), Size = 6, Box = new(5.9f, 0.9f), Fits = true, Align = TextAlign.Left, Order = 3 };
        var explanation = new Text { Style = Inks.Light, Size = 3.7f, Box = new(5.9f, 0.9f), Fits = true, Align = TextAlign.Left, Order = 3 };
        var rays = new SceneObject("Rays", at: new(-3.1f, 0.05f), scale: 0.42f) { new Sprite(Art.Ui.SunRays) { Color = Color.Hex("#FFD97A66"), Order = 1 } };
        var info = new SceneObject("Info", active: false)
        {
            new SortingGroup { Layer = Layers.UI, Order = DimOrder + 20 },
            new Sprite(Art.Ui.PanelNight) { Size = new(10.1f, 3.5f) },
            new SceneObject("Window", at: new(0, 0.14f)) { new Mask(8.8f, 2.1f), rays },
            new SceneObject("Picture", at: new(-3.1f, 0.1f), scale: 1.55f) { image },
            new SceneObject("Name", at: new(1.3f, 0.52f)) { name },
            new SceneObject("Explanation", at: new(1.3f, -0.28f)) { explanation },
        };
        var panel = new BoosterUseBackgroundPanel
        {
            TopPanel = top,
            CenterPanel = center,
            BottomPanel = bottom,
            InfoPanel = info,
            JapaneseSunContainer = rays,
            BoosterImage = image,
            BoosterName = name,
            BoosterDescription = explanation,
            CameraSizer = screen,
        };
        new SceneObject("BoosterUsePanel") { panel, top.Object, center.Object, bottom.Object, info }.Enter();
        return panel;
    }

    private static Sprite Sheet(Layer layer, int order)
    {
        var sheet = new Sprite(Picture.White) { Layer = layer, Order = order };
        _ = new SceneObject("Sheet") { sheet };
        return sheet;
    }

    // ---- the tools

    private static Booster[] BuildBoosters(BoosterButton[] buttons, GamePlayCameraSizer screen, SceneObject[] shakePanels)
    {
        var tools = new SceneObject("Boosters");
        var swing = new SceneObject("Swing") { Draw(Art.Boosters.HammerLarge, Layers.UI) };
        var hammer = Add(new SceneObject("Hammer", active: false) { swing });

        var (iron, smoke) = (Draw(Art.Boosters.AnvilLarge, Layers.Mechanics, 2100), new Particles(BoosterEffects.AnvilTrail) { PlaysOnWake = false, Layer = Layers.Mechanics, Order = 2099 });
        var anvil = Add(new SceneObject("Anvil", scale: 1.2f) { iron, new SceneObject("Smoke", at: new(0, 0.4f)) { smoke } });

        var coil = new Sprite(Art.Boosters.BoxingGloveSpring) { Layer = Layers.UI, Order = ToolOrder - 1 };
        var spring = new BoxingGloveSpring(coil);
        var wind = new Particles(BoosterEffects.GloveStreaks) { PlaysOnWake = false, Layer = Layers.UI, Order = ToolOrder - 2 };
        var glove = Add(new SceneObject("BoxingGlove", active: false)
        {
            Draw(Art.Boosters.BoxingGloveLarge, Layers.UI),
            new SceneObject("Spring", at: new(-0.55f, -0.25f)) { coil, spring },
            new SceneObject("Wind", at: new(-0.4f, 0)) { wind },
        });

        var face = Draw(Art.Boosters.DiceLarge1, Layers.UI);
        var dice = Add(new SceneObject("Dice", active: false) { face });
        var brush = Add(new SceneObject("PaintBrush", active: false) { Draw(Art.Boosters.PaintBrush, Layers.UI) });
        var board = shakePanels[^1];

        Booster[] boosters =
        [
            new HammerBooster { Hammer = hammer, Swing = swing, Start = buttons[0].Object, ShakePanel = board },
            new AnvilBooster { Anvil = anvil, AnvilSpriteRenderer = iron, TrailSmokeParticle = smoke, Screen = screen, ShakePanels = shakePanels },
            new BoxingGloveBooster { Glove = glove, Spring = spring, SpeedParticle = wind, Screen = screen, ShakePanels = shakePanels },
            new DiceBooster { Dice = dice, DiceSpriteRenderer = face, Start = buttons[3].Object, Board = board },
            new PaintBrushBooster { Brush = brush, Start = buttons[0].Object },
        ];
        foreach (var booster in boosters) tools.Add(booster);
        iron.Enabled = false;
        tools.Enter();
        return boosters;

        SceneObject Add(SceneObject tool)
        {
            tools.Add(tool);
            return tool;
        }
    }

    private static Sprite Draw(Picture picture, Layer layer, int order = ToolOrder) => new(picture) { Layer = layer, Order = order };
}
