namespace Lumo.Game.Gameplay;

/// <summary>What the settings button of a level and its fan look like.</summary>
public static class SettingsLook
{
    /// <summary>Builds it around the settings button.</summary>
    public static SettingsPanel Build()
    {
        const int fanOrder = SettingsPanel.SheetOrder + 1;
        var gear = BuildRoundButton(Art.Ui.ButtonSettings, 0, SettingsPanel.RestingOrder);
        var quit = BuildRoundButton(Art.Ui.ButtonQuit, 5.5f, fanOrder);
        var music = BuildRoundButton(Art.Ui.ButtonMusic, 3.73f, fanOrder);
        var sound = BuildRoundButton(Art.Ui.ButtonSound, 1.96f, fanOrder);
        var fan = new SceneObject("Fan", active: false) { quit.Object, music.Object, sound.Object };
        var settings = new SettingsPanel
        {
            BlackPanel = BuildSheet(),
            SettingButton = gear,
            SettingImage = gear.Object.Get<Sprite>()!,
            SettingsButtonsHolder = fan,
            Fan = [quit, music, sound],
            DisabledImageMusic = AddOffMark(music),
            DisabledImageSound = AddOffMark(sound),
        };
        _ = new SceneObject("Settings") { settings, gear.Object, fan };
        return settings;
    }

    /// <summary>Stands for itself in the scene, because it covers the whole screen.</summary>
    private static BlackPanel BuildSheet()
    {
        var sheet = new Sprite(Picture.White) { Layer = Layers.UI, Order = SettingsPanel.SheetOrder };
        var cover = new Collider(1, 1);
        var panel = new BlackPanel { CurrentBlackwindow = sheet, CurrentCollider = cover };
        new SceneObject("BlackPanel") { panel, sheet, cover }.Enter();
        return panel;
    }

    private static EventBasedSpriteButton BuildRoundButton(Picture picture, float y, int order)
    {
        var button = new EventBasedSpriteButton();
        _ = new SceneObject(picture.Name, at: new(0, y), scale: 1.18f, tag: SpriteButtonListener.SpriteButtonTag)
        {
            button, new Collider(1.4f, 1.4f), new Sprite(picture) { Layer = Layers.UI, Order = order },
        };
        return button;
    }

    private static SceneObject AddOffMark(EventBasedSpriteButton button)
    {
        var mark = new SceneObject("Off", active: false) { new Sprite(Art.Ui.OffMark) { Layer = Layers.UI, Order = SettingsPanel.SheetOrder + 2 } };
        button.Object.Add(mark);
        return mark;
    }
}
