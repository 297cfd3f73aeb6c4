namespace Lumo.Game.Core.Dialogs;

/// <summary>Three places for crowns, some of them filled.</summary>
internal static class CrownRow
{
    public const int Places = 3;

    /// <param name="height">Of a crown.</param>
    public static SceneObject Build(int count, Vector2 at, float height)
    {
        var row = new SceneObject("Crowns", at: at);
        for (var i = 0; i < Places; i++) row.Add(ItemPictures.Draw(i < count ? Art.Ui.Crown : Art.Ui.CrownOff, PlaceOf(i, height), height));
        return row;
    }

    /// <summary>The middle one stands a little higher.</summary>
    public static Vector2 PlaceOf(int crown, float height) => new((crown - 1) * 1.15f * height, crown == 1 ? 0.12f * height : 0);
}
