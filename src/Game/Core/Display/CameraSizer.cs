namespace Lumo.Game.Core.Display;

/// <summary>
/// Fits the camera of a scene to the screen, whatever its shape: the view is as wide as the design, and high enough for
/// the panels above and below it. A tablet gets some room to the sides.
/// </summary>
public sealed class CameraSizer : Component, IResized
{
    private const float DesiredWidth = 7, HeightOfPanels = 3, Margin = 0.5f, TabletMargin = 1.5f;

    public required Camera CurrentMainCamera { get; init; }

    protected override void OnWake() => Resized();

    public void Resized()
    {
        var high = (HeightOfPanels + DesiredWidth + (CameraHelper.IsIpad ? TabletMargin : Margin)) / 2;
        CurrentMainCamera.HalfHeight = MathF.Max(high, DesiredWidth / CurrentMainCamera.Aspect / 2);
    }
}
