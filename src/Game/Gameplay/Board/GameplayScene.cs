using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>The scene in which levels are played.</summary>
public static class GameplayScene
{
    public static void Build(ILevelHost host)
    {
        var topPanel = new HalyardTopPanel();
        var logo = new WinLogoAnimation();
        var chars = new WinCharsAnimation();
        var win = new WinAnimation { Logo = logo, Chars = chars };

        var place = LevelBuilder.Request.IsStage ? 0 : Episodes.OfLevel(LevelBuilder.CurrentLevelNo);
        var background = new Sprite(Episodes.GameplayBackground(place)) { Color = new(0.8627451f, 0.8627451f, 0.8627451f), Order = -10 };
        var garden = new SceneObject("Background") { background };
        var board = new SceneObject("Board");
        var mask = new Mask();
        var center = new SceneObject("CenterPanel") { mask, board };
        var bottom = new SceneObject("BottomPanel");
        var camera = new Camera();
        var sizer = new GamePlayCameraSizer { Camera = camera, TopPanel = topPanel.Object, CenterPanel = center, BoardMask = mask, BottomPanel = bottom, Background = background };

        new SceneObject("Camera") { camera, new SpriteButtonListener(), sizer }.Enter();
        garden.Enter();
        center.Enter();
        topPanel.Object.Enter();
        DialogLibrary.Build().Enter();
        var settings = new SettingsPanel();
        var boosters = new BoosterManager(sizer, board);
        settings.Object.LocalPosition = new(3.84f, 0, 0);
        boosters.Object.LocalPosition = new(-0.845f, 0, 0);
        var bottomPanel = new BottomPanel { Boosters = boosters, Settings = settings };
        bottom.Add(bottomPanel);
        bottom.Add(settings.Object);
        bottom.Add(boosters.Object);
        bottom.Enter();
        new SceneObject("Win") { win, logo, chars }.Enter();
        var builder = new LevelBuilder
        {
            Host = host,
            CurrentTopPanel = topPanel,
            Bottom = bottomPanel,
            Screen = sizer,
            Win = win,
            ShakePanels = [garden, board],
        };
        board.Add(builder);
        board.Add(builder.FPSMeter);
        ParticlePool.Prepare();
    }
}
