using System.Numerics;

namespace Lumo.Game.Dialogs;

/// <summary>Three places for crowns, some of them filled.</summary>
internal static class CrownRow
{
    /// <param name="count">Crowns.</param>
    /// <param name="at">Middle of the row.</param>
    /// <param name="height">Of a crown.</param>
    public static SceneObject Build(int count, Vector2 at, float height)
    {
        var row = new SceneObject("Crowns", at: at);
        for (var i = 0; i < 3; i++)
            row.Add(ItemPictures.Draw(i < count ? Art.Ui.Crown : Art.Ui.CrownOff, new((i - 1) * 1.15f * height, i == 1 ? 0.12f * height : 0), height));
        return row;
    }
}
