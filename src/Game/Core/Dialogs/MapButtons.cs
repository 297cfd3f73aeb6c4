namespace Lumo.Game.Core.Dialogs;

/// <summary>Lets the pieces that dialogs are made of serve on the map.</summary>
internal static class MapButtons
{
    /// <summary>Buttons of dialogs keep still while none is open; from now on it is the other way round.</summary>
    public static void AnswerOnMap(this SceneObject thing)
    {
        if (thing.Tag == SpriteButtonListener.SpriteButtonDialogTag) thing.Tag = SpriteButtonListener.SpriteButtonTag;
        foreach (var child in thing.Children) child.AnswerOnMap();
    }
}
