using System.Numerics;

namespace Lumo.Game.Scenes;

/// <summary>The contents of the loading screen: a picture that fills it, and what stands at its lower edge.</summary>
/// <param name="picture">Cut off where the screen has another shape.</param>
/// <param name="foot">Its place is the middle of the lower edge.</param>
public sealed class LoadingPanel(Sprite picture, SceneObject foot) : Component
{
    private List<Visual> _visuals = [];
    private float _opacity = 1;

    public float Opacity
    {
        get => _opacity;
        set
        {
            _opacity = value;
            foreach (var visual in _visuals) visual.Alpha = value;
        }
    }

    /// <param name="view">Width and height of the screen, in world units.</param>
    public void Fit(Vector2 view)
    {
        var size = picture.Picture!.Size;
        picture.Object.LocalScale = new Vector3(MathF.Max(view.X / size.X, view.Y / size.Y));
        foot.LocalPosition = new Vector3(0, -view.Y / 2, 0);
    }

    protected override void OnWake()
    {
        _visuals = Object.CollectBelow<Visual>();
        Opacity = _opacity;
    }
}
