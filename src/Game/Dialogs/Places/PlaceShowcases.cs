namespace Lumo.Game.Dialogs;

/// <summary>The dialogs about the places of the episodes.</summary>
internal static class PlaceShowcases
{
    [Showcase("EpisodeUnlockedDialog")]
    private static void Unlocked()
    {
        BuildScene();
        EpisodeUnlockedDialog.Show(2, static () => { });
    }

    [Showcase("EpisodeNavigationDialog")]
    private static void Navigation()
    {
        BuildScene();
        EpisodeNavigationDialog.Show(3);
    }

    private static void BuildScene()
    {
        var camera = new Camera();
        new SceneObject("Camera") { camera, new SpriteButtonListener(), new CameraSizer { CurrentMainCamera = camera } }.Enter();
        DialogLibrary.Build().Enter();
    }
}
