using Lumo.Game.Core.Figures;

namespace Lumo.Game.Store;

/// <summary>The shop where there is nothing to buy. Hodge sleeps over it, and a board tells how coins are earned.</summary>
internal static class ClosedShop
{
    private const float Height = 6.6f, RowPitch = 1.16f;

    public static SceneObject Build()
    {
        var hodge = HodgeLook.BuildAsleep();
        hodge.LocalPosition = new Vector3(0, 0.12f, 0);
        hodge.LocalScale *= 0.8f;
        var panel = PageLook.Panel(Term.TabShop, Height, hodge,
            Kit.Paragraph(Term.ShopPageMessage, new(0, 1.65f), Inks.Dark, 4.2f, new(5.4f, 1.2f)),
            Way(0, Art.Ui.LevelChest, Term.CoinsFromLevels), Way(1, Art.Ui.StarChest, Term.CoinsFromStars), Way(2, Art.Ui.GiftCard, Term.CoinsFromGifts));
        panel.LocalPosition = new Vector3(0, -0.6f, 0);
        return new SceneObject("ClosedShop") { panel };
    }

    private static SceneObject Way(int row, Picture picture, string words) => new("Way", at: new(0, 0.35f - RowPitch * row))
    {
        Kit.Stretched(Art.Ui.Row, default, new(5.5f, RowPitch)),
        ItemPictures.Draw(picture, new(-1.95f, 0.04f), 0.85f),
        new SceneObject("Words", at: new(0.65f, 0.03f))
        {
            new Text { Style = Inks.Dark, Size = 4.4f, Box = new(3.7f, 1), Fits = true, Align = TextAlign.Left }, new FastLocalize(words),
        },
    };
}
