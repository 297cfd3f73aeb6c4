using Lumo.Game.Backend;

namespace Lumo.Workbench;

internal static class LinkDeviceShowcases
{
    [Showcase("LinkDeviceDialog")]
    private static void Choose() => Open(LinkDeviceDialog.Show);

    [Showcase("LinkDeviceShowPinDialog")]
    private static void Code() => Open(static () => LinkDeviceShowPinDialog.Show("4F7K-29QX"));

    [Showcase("LinkDeviceEnterPinDialog")]
    private static void Enter() => Open(LinkDeviceEnterPinDialog.Show);

    [Showcase("LinkDeviceResultDialog")]
    private static void Failed() => Open(static () => LinkDeviceResultDialog.Show(linked: false));

    private static void Open(Action show)
    {
        DialogShowcases.BuildScene();
        show();
    }
}
