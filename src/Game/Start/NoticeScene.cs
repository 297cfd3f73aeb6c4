using Lumo.Game.Data;

namespace Lumo.Game.Start;

/// <summary>Tells the player why there is no game, or no longer one. When that is read, the program ends.</summary>
public static class NoticeScene
{
    public static void Build(string message)
    {
        _ = new SceneObject("Camera") { new Camera { HalfHeight = 8 }, new SpriteButtonListener() }.Enter();
        var place = new Sprite(Episodes.MapPicture(1));
        _ = new SceneObject("Place") { new ViewFiller(place), place }.Enter();
        DialogLibrary.Build().Enter();
        NoticeDialog.Show(Term.ProgramTitle, message, closed: World.Current.RequestExit);
    }
}
