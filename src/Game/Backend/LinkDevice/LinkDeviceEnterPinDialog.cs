using Lumo.Game.Loading;

namespace Lumo.Game.Backend;

/// <summary>Takes the code from the other device. It is tried once.</summary>
public sealed class LinkDeviceEnterPinDialog(TextField code) : DefaultDialog
{
    private const int MostLetters = 32;

    private bool _activated;

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("LinkDeviceEnterPinDialog", Build));

    public void LinkWithEnteredDevice()
    {
        if (_activated) return;
        _activated = true;
        HalyardSceneManager.ShowLoading(LoadingType.Default);
        BackendCaller.Instance.Send(new LinkDeviceLoginCommand(code.Value, linked =>
        {
            HalyardSceneManager.HideLoading();
            CloseAndThen(() => LinkDeviceResultDialog.Show(linked));
        }));
    }

    protected override void PlayedIn() => code.Focus();

    private static SceneObject Build()
    {
        var input = InputBox.Build(Term.LinkDeviceHint, new(0, -0.05f), new(5.6f, 1.1f), MostLetters);
        var dialog = new LinkDeviceEnterPinDialog(input);
        return Kit.Dialog(dialog, Term.LinkDeviceNew, new(Kit.PanelWidth, 6.2f),
            Kit.Paragraph(Term.LinkDeviceNewMessage, new(0, 1.3f), Inks.Dark, 4, new(5.6f, 1.2f)),
            input.Object,
            PushButton.Build(Term.LinkDeviceGo, ButtonLook.Mint, new(0, -1.8f), 4.2f, dialog.LinkWithEnteredDevice));
    }
}
