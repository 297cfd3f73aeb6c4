using Lumo.Game.Data;
using Lumo.Game.Tries;

namespace Lumo.Game.Map;

/// <summary>The map itself: the place of the episode with the level button and the displays around it.</summary>
public sealed class NewMapPage : Component
{
    /// <param name="background">Shows the place.</param>
    public NewMapPage(Sprite background)
    {
        BackgroundImage = background;
        _ = new SceneObject("MapPage")
        {
            this,
            new SceneObject("Place", tag: SpriteButtonListener.SpriteButtonTag) { new EventBasedButton(static () => MapManager.Instance!.OnMapTouch()), new Collider(7, 5) },
            new SceneObject("BottomContainer") { new ScreenAnchor(new(0, -1)), LevelButton.Object },
            new SceneObject("TopContainer") { new ScreenAnchor(new(0, 1)), Displays },
        };
    }

    /// <summary>The place of the episode, which stands still behind all pages.</summary>
    public Sprite BackgroundImage { get; }

    public LevelButton LevelButton { get; } = new(new(0, 3.02f), static levelNo => MapManager.Instance!.OnLevelStopClick(levelNo));

    /// <summary>The icons at the sides, from the top. A new one needs a line here.</summary>
    public MapDisplayController Displays { get; } = new(
        new StarChestDisplay(),
        new LumoChestDisplay(),
        new CLRankDisplay(),
        new CrownRushDisplay(),
        new CoinVideoDisplay(),
        new DailyBonusDisplay(),
        new StarTournamentDisplay(),
        new TeamChestDisplay(),
        new TeamTournamentDisplay());

    /// <summary>Where rewards appear before they fly to their counters: in the middle, whatever page the player is on.</summary>
    public Vector3 CoinAnimationStartPosition => new(0, LevelButton.Object.Position.Y + 2.5f, 0);

    /// <summary>True once the place can be seen.</summary>
    public bool IsReady => BackgroundImage.Picture != null;

    /// <summary>Points the page to a level, or to a stage of the champions league.</summary>
    public void Prepare(int levelNo, bool isStage)
    {
        LevelButton.PrepareButton(levelNo, isStage);
        LevelButton.UpdateLevelButton(!LevelTry.LastLevel.MovedToNextLevel || LifeHackHelper.IsHacked);
    }

    /// <summary>Shows the place of an episode; that of the league for 0.</summary>
    public void LoadMapAsset(int episode) => BackgroundImage.Picture = Episodes.MapPicture(episode);
}
