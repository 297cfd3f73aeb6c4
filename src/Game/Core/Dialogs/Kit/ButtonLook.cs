namespace Lumo.Game.Core.Dialogs;

/// <summary>The colours of wide buttons. Mint leads on, red gives up or costs something, gold buys, violet is for all else.</summary>
public sealed record ButtonLook(Picture Face, Picture PressedFace, TextStyle Ink, TextStyle PressedInk)
{
    public static readonly ButtonLook Mint = new(
        Art.Ui.ButtonMint, Art.Ui.ButtonMintPressed, Inks.Outlined("#FFFFFF", "#0C6544"), Inks.Outlined("#E6FFF0", "#0A5A40"));

    public static readonly ButtonLook Red = new(
        Art.Ui.ButtonRed, Art.Ui.ButtonRedPressed, Inks.Outlined("#FFFFFF", "#8E1A45"), Inks.Outlined("#FFE9EC", "#7E143B"));

    public static readonly ButtonLook Gold = new(
        Art.Ui.ButtonGold, Art.Ui.ButtonGoldPressed, Inks.Outlined("#FFFFFF", "#9A4A08"), Inks.Outlined("#FFF6DF", "#8A4006"));

    public static readonly ButtonLook Violet = new(
        Art.Ui.ButtonViolet, Art.Ui.ButtonVioletPressed, Inks.Outlined("#FFFFFF", "#3A1C86"), Inks.Outlined("#EFE8FF", "#321674"));

    public static readonly ButtonLook Disabled = new(
        Art.Ui.ButtonDisabled, Art.Ui.ButtonDisabled, Inks.Outlined("#F7F3FF", "#8F84AE"), Inks.Outlined("#F7F3FF", "#8F84AE"));
}
