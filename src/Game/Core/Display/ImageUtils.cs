namespace Lumo.Game.Core.Display;

/// <summary>Finds the large pictures of places.</summary>
public static class ImageUtils
{
    /// <summary>The map picture of an episode: bright when it is open, quiet when it is not. Episode 0 is the champions league.</summary>
    public static Picture GetEpisodeNavigationItemSprites(int id, bool unlock) =>
        Art.ByName.GetValueOrDefault($"NewMapAssets/{(unlock ? "NewMap" : "NewMapGame")}{id:000}", Art.NewMapAssets.NewMap001);
}
