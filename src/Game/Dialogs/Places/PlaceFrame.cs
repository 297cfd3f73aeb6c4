using Lumo.Game.Data;

namespace Lumo.Game.Dialogs;

/// <summary>The place of an episode in a golden frame, with its name on a ribbon.</summary>
internal static class PlaceFrame
{
    /// <summary>Width and height with the frame, in the units of dialogs.</summary>
    public static readonly Vector2 Size = new(5.6f, 7);

    private const float FrameWidth = 0.2f;

    /// <summary>The best part of a picture lies above its middle, because the level button stands below.</summary>
    private const float PictureY = -0.55f;

    /// <param name="episode">Its number.</param>
    /// <param name="isLocked">The player has yet to come there.</param>
    public static SceneObject Build(int episode, bool isLocked)
    {
        var picture = Episodes.MapPicture(episode);
        var opening = Size - new Vector2(2 * FrameWidth);
        var place = new Sprite(picture);
        if (isLocked) (place.Color, place.Effect) = (Color.Hex("#8D86B8"), new Effect(Effects.GrayScale) { ["_EffectAmount"] = 0.6f });
        var ribbon = Kit.Stretched(isLocked ? Art.Ui.RibbonViolet : Art.Ui.Ribbon, default, new(Size.X + 0.9f, 1.5f));
        return new SceneObject("Place")
        {
            new SceneObject("Opening") { new Mask(opening.X, opening.Y), new SceneObject("Picture", at: new(0, PictureY), scale: opening.X / picture.Size.X) { place } },
            Kit.Stretched(isLocked ? Art.Ui.PictureFrameLocked : Art.Ui.PictureFrame, new(0, -0.06f), Size + new Vector2(0.24f, 0.3f)),
            new SceneObject("Ribbon", at: new(0, -Size.Y / 2 + 0.1f))
            {
                ribbon,
                Kit.Label(Episodes.TitleOf(episode), new(0, 0.18f), isLocked ? Inks.TitleOnViolet : Inks.Title, 5.4f, 4.5f),
            },
        };
    }
}
