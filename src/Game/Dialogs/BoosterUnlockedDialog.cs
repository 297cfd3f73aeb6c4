using Lumo.Game.Data;

namespace Lumo.Game.Dialogs;

/// <summary>Shows a booster that can be used from now on.</summary>
public sealed class BoosterUnlockedDialog(BoosterKind booster) : SimpleDialog
{
    /// <summary>Opens when the current dialog has closed.</summary>
    public static void Show(BoosterKind booster) => DialogManager.Instance.ShowDialog(
        new Template("BoosterUnlockedDialog", () => new BoosterUnlockedDialog(booster).Build()), showAfterActiveIsClosed: true);

    public override void PlayDialogInAnimation()
    {
        base.PlayDialogInAnimation();
        AudioManager.PlayStingerWithoutStopingSong(Stingers.StingerBoosterUnlocked);
    }

    private SceneObject Build() => Kit.Dialog(this, Term.BoosterUnlocked, new(Kit.PanelWidth, 8.1f),
        ItemStage.Build(new(0, 1.4f), new(5.4f, 3.3f), ItemPictures.Draw(booster.Picture, default, 2.4f)),
        Kit.Label(booster.Name, new(0, -0.78f), Inks.Dark, 5.6f, 5.6f),
        Kit.Paragraph(booster.Offer, new(0, -1.53f), Inks.Soft, 4, new(5.6f, 0.8f)),
        PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -2.98f), 3.6f, Close));
}
