using Lumo.Game.Dialogs;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Map;

namespace Lumo.Game.Tests.Journey;

/// <summary>Changes of scene behind the loading screen, with a map and levels of a few objects.</summary>
public sealed class SceneManagerTests : WorldTest
{
    public SceneManagerTests() : this([]) { }

    private SceneManagerTests(List<string> built) : base(new WorldOptions
    {
        Log = _ => { },
        Scenes = new Dictionary<string, Action>
        {
            ["EmptyScene"] = () => built.Add("empty"),
            ["NewMapScene"] = () =>
            {
                built.Add("map");
                MapScene.Build();
            },
            ["GamePlayScene"] = () =>
            {
                built.Add("level " + LevelBuilder.CurrentLevelNo);
                if (LevelBuilder.CurrentLevelNo == 13) throw new InvalidOperationException("bad luck");
                GameplayScene.Build(new PlayerLevelHost());
            },
        },
    })
    {
        Built = built;
        HalyardSceneManager.Create(LoadingScreenDisplayer.Create());
    }

    private List<string> Built { get; }

    private static LoadingScreenDisplayer Screen => LoadingScreenDisplayer.Instance!;

    [Fact]
    public void One_load_waits_for_the_other_behind_one_loading_screen()
    {
        HalyardSceneManager.CurrentScene = Scenes.Map;
        HalyardSceneManager.Load(Scenes.Map);
        HalyardSceneManager.Load(Scenes.GamePlay);
        Assert.True(HalyardSceneManager.IsInLoading);
        // the screen comes out of nothing, without a flash
        Assert.All(World.Objects.Find<LoadingPanel>()!.Object.CollectBelow<Visual>(), static visual => Assert.Equal(0, visual.Alpha));
        var wasUncovered = false;
        for (var i = 0; i < 600 && HalyardSceneManager.CurrentScene != Scenes.GamePlay; i++)
        {
            Step();
            wasUncovered |= !Screen.IsLoadingBeingDiplayed;
        }
        Assert.Equal("empty map empty level 1", string.Join(' ', Built));
        Assert.False(wasUncovered);
        Seconds(1);
        Assert.False(HalyardSceneManager.IsInLoading || Screen.IsLoadingBeingDiplayed);
    }

    [Fact]
    public void A_loading_screen_that_comes_up_just_before_the_map_answers_goes_again()
    {
        HalyardSceneManager.Load(Scenes.Map);
        for (var i = 0; i < 600 && Screen.Arrival == null; i++) Step();
        for (var i = 0; i < 600 && Screen.Arrival != null; i++) Step();
        Assert.True(HalyardSceneManager.IsInLoading);
        HalyardSceneManager.ShowLoading(LoadingType.Default);
        HalyardSceneManager.HideLoading();
        Seconds(2);
        Assert.False(HalyardSceneManager.IsBusy);
    }

    [Fact]
    public void A_scene_that_fails_leads_to_the_map_and_not_into_endless_waiting()
    {
        HalyardSceneManager.Play(new LevelRequest(13));
        Seconds(6);
        Assert.Equal(2, TakeFailures().Count);
        Assert.Equal((Scenes.Map, false, false), (HalyardSceneManager.CurrentScene, HalyardSceneManager.IsInLoading, Screen.IsLoadingBeingDiplayed));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scene_goes_only_behind_a_loading_screen_that_covers_it(bool wasJustHidden)
    {
        var light = 0f;
        HalyardSceneManager.SceneLeft += () => light = World.Objects.Find<LoadingPanel>()!.Opacity;
        HalyardSceneManager.ShowLoading(LoadingType.Default);
        if (wasJustHidden)
        {
            Seconds(1);
            HalyardSceneManager.HideLoading();
        }
        Seconds(0.1f);
        HalyardSceneManager.Load(Scenes.Map);
        Seconds(5);
        Assert.Equal((1, Scenes.Map), (light, HalyardSceneManager.CurrentScene));
    }

    /// <summary>What is still to be seen of the old scene must not be pressed, and a dialog of it must not block the new one.</summary>
    [Fact]
    public void Nothing_answers_while_the_scene_changes()
    {
        HalyardSceneManager.Load(Scenes.Map);
        Seconds(5);
        MapManager.Instance!.OnLevelStopClick(1);
        Assert.True(DialogManager.Instance.AreThereActiveDialogs);
        HalyardSceneManager.Load(Scenes.Map);
        Assert.Contains(InputRules.All, static rule => rule.BlocksAll);
        Seconds(5);
        Assert.DoesNotContain(InputRules.All, static rule => rule.BlocksAll);
        Assert.False(DialogManager.Instance.AreThereActiveDialogs);
    }

    [Fact]
    public void A_level_that_is_left_takes_no_more_taps()
    {
        HalyardSceneManager.Play(new LevelRequest(1));
        Seconds(10);
        Assert.True(TapListener.Instance!.IsOpen);
        HalyardSceneManager.Load(Scenes.Map);
        Assert.False(TapListener.Instance.IsOpen);
    }

    /// <summary>Somebody outside of the game may answer at any time.</summary>
    [Fact]
    public void A_dialog_that_comes_up_between_two_scenes_does_not_block_the_new_one()
    {
        HalyardSceneManager.Load(Scenes.Map);
        for (var i = 0; i < 600 && World.Scenes.Current != "EmptyScene"; i++) Step();
        Seconds(0.1);
        NoticeDialog.Show(Term.YourName, "");
        Seconds(5);
        Assert.Equal((true, false), (MapManager.Instance != null, DialogManager.Instance.AreThereActiveDialogs));
    }
}
