using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;

namespace Lumo.Game.Tests.Dialogs;

/// <summary>A small level with all its dialogs, and a map that is only a place. The player taps what can be read.</summary>
public abstract class LevelStage() : WorldTest(new WorldOptions
{
    Log = _ => { },
    Scenes = new Dictionary<string, Action> { ["GamePlayScene"] = () => GameplayScene.Build(new PlayerLevelHost()), ["NewMapScene"] = BuildMap },
})
{
    /// <summary>The left pair wins it, the right one is a wasted move.</summary>
    private const string Source = """
        moves 1
        stars 10 20 100000
        goal redcube 2
        group 1 fills : yellow
        board
        r r b b
        """;

    protected static Level Level => LevelBuilder.ActiveLevel!;
    protected static Dialog? Current => DialogManager.Instance.GetActiveDialog();
    protected static int Lives => LifeStatusHelper.Instance.GetNumberOfLives();

    protected static int Amount(InventoryItemType type) => InventoryHelper.Instance.GetItemAmount(type);

    protected static void Own(InventoryItemType type, int amount) => InventoryHelper.Instance.SetItemAmount(type, amount, notSynced: false, syncNow: false);

    /// <summary>A player who has won so many levels.</summary>
    protected static void Reach(int wonLevel)
    {
        InventoryHelper.Instance.SetInitialValues();
        if (wonLevel > 0) LevelHelper.Instance.SaveOrUpdateLevel(wonLevel, 1, 1);
    }

    /// <summary>Begins a level and lets the goals be shown.</summary>
    /// <param name="level">Its number.</param>
    /// <param name="source">What it is like.</param>
    /// <param name="items">Special items that the player takes along.</param>
    protected void Play(int level, string source = Source, params IReadOnlyList<ItemType> items)
    {
        HalyardSceneManager.Play(new LevelRequest(level) { File = LevelSource.Read("test", level, source), Items = items });
        Seconds(3);
    }

    protected void Map()
    {
        HalyardSceneManager.Load(Scenes.Map);
        Step(2);
    }

    protected void TapCube(int x) => TapListener.Instance!.Tap(Level.CurrentGrid[x, 0]);

    /// <summary>Wins the level and waits until the cheering is over.</summary>
    protected void WinLevel()
    {
        TapCube(0);
        WaitFor<WinDialog>();
    }

    /// <summary>Uses up the moves and waits for the offer of more.</summary>
    protected void RunOutOfMoves()
    {
        TapCube(2);
        WaitFor<EgoDialog>();
    }

    protected T WaitFor<T>() where T : Dialog
    {
        for (var i = 0; i < 900 && Current is not T; i++) Step();
        Seconds(1.6);
        return Assert.IsType<T>(Current);
    }

    /// <summary>Taps the button that says so.</summary>
    protected void Press(string words)
    {
        var label = Current!.Object.CollectBelow<Text>().Single(text => text.Words == words && text.Object.ActiveInScene);
        var button = label.Object;
        while (button.Get<BaseButton>() == null) button = button.Parent!;
        Tap(button);
    }

    /// <summary>The violet button beside the one that leads on.</summary>
    protected void TapVideo() => Tap(Current!.Object.CollectBelow<PushButton>().Single(static button => button.Look == ButtonLook.Violet).Object);

    /// <summary>Waits until what it opens or closes has come or gone.</summary>
    protected override void Tap(Vector2 place)
    {
        base.Tap(place);
        Seconds(0.7);
    }

    protected void PressEscape()
    {
        World.Input.Press(Key.Escape);
        Seconds(0.7);
    }

    private static void BuildMap()
    {
        new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        DialogLibrary.Build().Enter();
    }
}
