namespace Lumo.Game.Map;

/// <summary>The column beside the place that an icon stands in.</summary>
public enum MapSide { Left, Right }

/// <summary>
/// The two columns of icons at the sides of the map. One that is hidden leaves no gap. When the left column is crowded and the
/// right one nearly empty, an icon that doesn't mind changes sides.
/// </summary>
/// <param name="displays">All icons of both columns, from the top.</param>
public sealed class MapDisplayController(params MapDisplay[] displays) : Component, ILateUpdated
{
    /// <summary>Middle of the highest icon, seen from an upper corner of the screen.</summary>
    private const float FromEdge = 0.76f, FromTop = 1.98f;

    private const float Spacing = 1.74f, SecondsBetweenLooks = 60;
    private const int Crowded = 4, NearlyEmpty = 2;

    public T Find<T>() where T : MapDisplay => displays.OfType<T>().First();

    public void UpdateDisplays()
    {
        foreach (var display in displays) display.UpdateDisplay();
    }

    public void LateUpdate()
    {
        var isLeftCrowded = displays.Count(static display => display is { Side: MapSide.Left, Object.Active: true }) >= Crowded
            && displays.Count(static display => display is { Side: MapSide.Right, Object.Active: true }) <= NearlyEmpty;
        var swapped = isLeftCrowded ? Array.Find(displays, static display => display is { Side: MapSide.Left, CanBeSwapped: true, Object.Active: true }) : null;
        var edge = CameraHelper.Width / 2 / Object.LocalScale.X - FromEdge;
        // beside the map, where this would lie on another page, nothing of the glow is left
        var shine = Math.Clamp(2 - 2 * MathF.Abs(Object.Position.X) / CameraHelper.Width, 0, 1);
        var (left, right) = (0, 0);
        foreach (var display in displays)
        {
            if (!display.Object.Active) continue;
            var isLeft = display.Side == MapSide.Left != (display == swapped);
            var order = isLeft ? left++ : right++;
            display.Object.LocalPosition = new Vector3(isLeft ? -edge : edge, -FromTop - order * Spacing, display.Object.LocalPosition.Z);
            display.Shine(shine);
        }
    }

    protected override void OnWake()
    {
        foreach (var display in displays) Object.Add(display.Object);
        LateUpdate();
    }

    protected override void OnEnabled() => Run(KeepUp());

    /// <summary>A map can stay open for days: a new one brings new presents, and what was to be seen for a while is over.</summary>
    private IEnumerator<Wait> KeepUp()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
            yield return Wait.While(static () => MapManager.Instance is { AnimationFlowInProgress: true });
            UpdateDisplays();
        }
    }
}
