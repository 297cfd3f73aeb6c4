namespace Lumo.Game.Core.Dialogs;

/// <summary>How a <see cref="Tile"/> stands.</summary>
public enum TileState { Off, On, Locked }

/// <summary>A square that the player chooses or leaves, such as a booster: a picture with a count, a check mark or a padlock in the corner.</summary>
public sealed class Tile : Component
{
    private readonly Sprite _face = new(), _icon, _mark = new();
    private readonly Text _count = Kit.Words(Inks.Dark, 3.8f, 0.6f);
    private readonly SceneObject _corner;
    private TileState _state;

    private Tile(Picture icon)
    {
        _icon = new Sprite(icon);
        _corner = new SceneObject("Corner", at: new(0.665f, -0.65f)) { _mark };
        State = TileState.Off;
    }

    public TileState State
    {
        get => _state;
        set
        {
            _state = value;
            (_face.Picture, _mark.Picture) = value switch
            {
                TileState.On => (Art.Ui.ToggleOn, Art.Ui.BadgeCheck),
                TileState.Off => (Art.Ui.ToggleOff, Art.Ui.BadgeCount),
                _ => (Art.Ui.ToggleLocked, Art.Ui.Padlock),
            };
            _corner.LocalScale = new((value == TileState.Locked ? 0.7f : 0.92f) * Kit.PictureScale);
            _icon.Alpha = value == TileState.Locked ? 0.45f : 1;
            _count.Enabled = value == TileState.Off;
        }
    }

    /// <summary>How many there are, or what else belongs into the corner; seen while it is not chosen.</summary>
    public string Count
    {
        get => _count.Words;
        set => _count.Words = value;
    }

    public static SceneObject Build(Picture icon, Vector2 at, Action onClick)
    {
        var tile = new Tile(icon);
        return new SceneObject("Tile " + icon.Name, at: at, tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            tile,
            new Arrival(Arrives.Springing),
            new EventBasedButton(onClick),
            new Collider(148 * Kit.Pixel, 158 * Kit.Pixel),
            new SceneObject("Face", scale: 0.92f * Kit.PictureScale) { tile._face },
            new SceneObject("Icon", at: new(0, 0.08f), scale: 1.05f * Kit.PictureScale) { tile._icon },
            tile._corner,
            new SceneObject("Count", at: new(0.665f, -0.65f)) { tile._count },
        };
    }
}
