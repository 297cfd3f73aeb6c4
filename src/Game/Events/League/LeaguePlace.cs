using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The place of the champions league behind a dialog. Light turns around its cup.</summary>
internal static class LeaguePlace
{
    private const float TurnSeconds = 40;

    /// <summary>Where the cup stands in the picture.</summary>
    private static readonly Vector2 CupAt = new(0, 1.35f);

    public static SceneObject Build()
    {
        var place = new Sprite(Episodes.MapPicture(0));
        var rays = new SceneObject("Rays", at: CupAt, scale: 3 * Kit.PictureScale) { new Sprite(Art.Ui.SunRays) { Color = Color.Hex("#FFD870").WithAlpha(0.3f), Glows = true } };
        rays.TurnBy(-360, TurnSeconds).Ease(Ease.Linear).Loop(repeat: Repeat.Onwards);
        return new SceneObject("Place") { new SortingGroup { Order = -1 }, new ViewFiller(place), place, rays };
    }
}
