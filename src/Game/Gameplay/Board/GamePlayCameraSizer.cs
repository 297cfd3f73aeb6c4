namespace Lumo.Game.Gameplay;

/// <summary>
/// Fits the level's scene to the screen, whatever its shape: the view is as wide as the panels and as high as panels and
/// board together need. What a long screen has to spare parts them.
/// </summary>
public sealed class GamePlayCameraSizer : Component, IResized
{
    private const float DesiredWidth = 9.73f, HeightOfCenterPanel = 9.7f;

    /// <summary>From the edge of the screen to where the board begins.</summary>
    private const float HeightOfTopPanel = 3.8f, HeightOfBottomPanel = 2.9f;

    /// <summary>From the edge of the screen to the panels' middle.</summary>
    private const float TopPanelMiddle = 2.17f, BottomPanelMiddle = 1.73f;

    /// <summary>So much of the spare height goes to the space beyond the panels, within reason.</summary>
    private const float MarginShare = 0.22f, MostMargin = 1.1f, UsualSpare = 0.9f;

    private const float HalfItem = 0.5f;

    /// <summary>So far up the top panel covers the whole width. The mask reaches so far down and to the sides that it cuts off nothing there.</summary>
    private const float CoveredHeight = 0.8f, MaskSize = 60;

    /// <summary>The picture reaches beyond the view, so that it has no edge when it trembles.</summary>
    private const float BackgroundReserve = 1.04f;

    public required Camera Camera { get; init; }
    public required SceneObject TopPanel { get; init; }
    public required SceneObject CenterPanel { get; init; }

    /// <summary>Cuts off what would be seen above the top panel, such as items on their way in.</summary>
    public required Mask BoardMask { get; init; }

    public required SceneObject BottomPanel { get; init; }
    public required Sprite Background { get; init; }

    /// <summary>The part of the view between the panels.</summary>
    public Area Center { get; private set; }

    /// <summary>Height above the middle of the board from which new items come: out of sight, behind the panel above it.</summary>
    public float FallReference => Center.Height / 2 + HalfItem;

    /// <summary>Told how far the board has moved, because the screen has another shape.</summary>
    public event Action<Vector3>? BoardMoved;

    protected override void OnWake() => Resized();

    public void Resized()
    {
        const float least = HeightOfTopPanel + HeightOfCenterPanel + HeightOfBottomPanel;
        var banner = CameraHelper.BannerHeight / World.Current.Screen.Size.Y;
        var height = MathF.Max(least / (1 - banner), DesiredWidth / Camera.Aspect);
        Camera.HalfHeight = height / 2;
        var covered = banner * height;
        var margin = Math.Clamp((height - covered - least - UsualSpare) * MarginShare, 0, MostMargin);
        var (top, bottom) = (height / 2 - covered - margin, margin - height / 2);

        TopPanel.Position = TopPanel.Position with { Y = top - TopPanelMiddle };
        BottomPanel.Position = BottomPanel.Position with { Y = bottom + BottomPanelMiddle };
        var (from, to) = (bottom + HeightOfBottomPanel, top - HeightOfTopPanel);
        Center = new Area(-Camera.Width / 2, from, Camera.Width, to - from);
        var before = CenterPanel.Position;
        CenterPanel.Position = before with { Y = (from + to) / 2 };
        BoardMask.Size = new Vector2(MaskSize);
        BoardMask.Pivot = new Vector2(0.5f, 1 - ((to - from) / 2 + CoveredHeight) / MaskSize);

        if (Background.Picture is { } picture)
            Background.Object.LocalScale = new Vector3(MathF.Max(Camera.Width / picture.Size.X, height / picture.Size.Y) * BackgroundReserve);
        BoardMoved?.Invoke(CenterPanel.Position - before);
    }
}
