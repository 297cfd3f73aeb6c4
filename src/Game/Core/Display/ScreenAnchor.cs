namespace Lumo.Game.Core.Display;

/// <summary>
/// Holds its object at an edge or a corner of its page and at the size of dialogs, whatever the shape of the screen.
/// </summary>
/// <param name="side">Where, as seen from the middle: -1 is left or low, 1 is right or high.</param>
public sealed class ScreenAnchor(Vector2 side) : Component, IUpdated
{
    /// <summary>What the map shows at once, in the units of dialogs; on a tablet its height decides.</summary>
    private const float Height = 11.5f, Width = 8;

    private Vector3 _view;

    /// <summary>The size of things that hang on an anchor.</summary>
    public static float Scale => Kit.ScaleFor(Height, Width);

    public void Update()
    {
        var view = new Vector3(CameraHelper.Width, CameraHelper.Height, side.Y > 0 ? CameraHelper.Banner : 0);
        if (view == _view) return;
        _view = view;
        Object.LocalPosition = new Vector3(view.X * side.X / 2, view.Y * side.Y / 2 - view.Z, Object.LocalPosition.Z);
        Object.LocalScale = new Vector3(Scale);
    }

    protected override void OnWake() => Update();
}
