namespace Lumo.Game.Core.Display;

/// <summary>Pictures as things in dialogs.</summary>
public static class ItemPictures
{
    /// <summary>Any picture at a height in the units of a dialog, whatever it was drawn for.</summary>
    public static SceneObject Draw(Picture picture, Vector2 at, float height) =>
        new(picture.Name, at: at, scale: height / picture.Size.Y) { new Sprite(picture) };
}
