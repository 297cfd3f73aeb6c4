/*
 * Opens the dialogs for linking a device through DialogShowcases.Open, with a fixed code and a
 * fixed result, so that each step can be seen without going through the ones before it.
 */
using Lumo.Game.Backend;

namespace Lumo.Workbench;

internal static class LinkDeviceShowcases
{
    [Showcase("LinkDeviceDialog")]
    private static void Choose() => DialogShowcases.Open(LinkDeviceDialog.Show);

    [Showcase("LinkDeviceShowPinDialog")]
    private static void Code() => DialogShowcases.Open(static () => LinkDeviceShowPinDialog.Show("4F7K-29QX"));

    [Showcase("LinkDeviceEnterPinDialog")]
    private static void Enter() => DialogShowcases.Open(LinkDeviceEnterPinDialog.Show);

    [Showcase("LinkDeviceResultDialog")]
    private static void Failed() => DialogShowcases.Open(static () => LinkDeviceResultDialog.Show(linked: false));
}
