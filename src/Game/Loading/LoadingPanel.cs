namespace Lumo.Game.Loading;

/// <summary>The contents of the loading screen: a picture that fills it, and words on the calm ground at its foot.</summary>
/// <param name="picture">Cut off where the screen has another shape.</param>
/// <param name="words">What stands at its foot, or null.</param>
public sealed class LoadingPanel(Sprite picture, SceneObject? words) : Component
{
    /// <summary>Height of the calm ground, in the units of the picture.</summary>
    private const float CalmHeight = 3;

    /// <summary>A low screen cuts off more of the sky than of the ground.</summary>
    private const float GroundShare = 0.35f;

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
        var scale = MathF.Max(view.X / size.X, view.Y / size.Y);
        picture.Object.LocalScale = new Vector3(scale);
        if (words == null) return;
        var hidden = scale * size.Y - view.Y;
        picture.Object.LocalPosition = new Vector3(0, hidden * (0.5f - GroundShare), 0);
        words.LocalPosition = new Vector3(0, (CalmHeight * scale - hidden * GroundShare - view.Y) / 2, 0);
    }

    protected override void OnWake()
    {
        _visuals = Object.CollectBelow<Visual>();
        Opacity = _opacity;
    }
}
