namespace Lumo.Game.Core.Lists;

/// <summary>A list in its tray. The rim stays free: rows are only seen through the opening inside it.</summary>
public sealed class ListTray : Component
{
    /// <summary>On each side.</summary>
    public const float Rim = 0.14f;

    private const float Seam = 0.08f;

    private readonly SceneObject _tray = Kit.Stretched(Art.Ui.TrayWarm, default, default);
    private readonly Mask _mask = new();
    private Vector2 _size;

    /// <param name="size">With the rim.</param>
    public ListTray(Vector2 size)
    {
        Scroll = new VerticalScrollController { ScrollArea = new Collider() };
        Opening = new SceneObject("Opening") { _mask, Scroll.ScrollArea, Scroll };
        _ = new SceneObject("Tray") { this, _tray, Opening };
        Size = size;
    }

    public VerticalScrollController Scroll { get; }

    /// <summary>For what is seen with the rows and doesn't scroll.</summary>
    public SceneObject Opening { get; }

    /// <summary>With the rim. The list stays where it is, as far as there are rows.</summary>
    public Vector2 Size
    {
        get => _size;
        set
        {
            _size = value;
            _tray.Get<Sprite>()!.Size = Kit.ToPicture(value + new Vector2(Seam));
            Scroll.ScrollArea.Size = _mask.Size = value - new Vector2(2 * Rim);
            Scroll.ScrollTo(Scroll.Position);
        }
    }
}
