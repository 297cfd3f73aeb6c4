namespace Lumo.Game.Core.Dialogs;

/// <summary>
/// The room of a dialog with a long list. It is as high as the screen, so that a tall one shows more rows: a head at the top,
/// perhaps a foot with a button, and the list in all that is left between them.
/// </summary>
public sealed class TallDialog
{
    private const float Width = 7.1f, Least = 9.4f, Most = 15.4f, Around = 1.75f, Edge = 0.34f, Ribbon = 1.2f, Gap = 0.14f;

    private readonly SimpleDialog _dialog;
    private readonly Vector2 _size;

    /// <param name="head">Height of the head.</param>
    /// <param name="foot">Height of the foot, or 0.</param>
    public TallDialog(SimpleDialog dialog, float head, float foot = 0)
    {
        _dialog = dialog;
        var width = CameraHelper.IsIpad ? dialog.IPadReferenceWidth : dialog.ReferenceWidth;
        _size = new Vector2(Width, Math.Clamp(CameraHelper.Height / CameraHelper.Width * width - Around, Least, Most));
        dialog.ReferenceHeight = _size.Y + Around;
        var (top, bottom) = (_size.Y / 2 - Ribbon, Edge - _size.Y / 2);
        Head = new Vector2(0, top - head / 2);
        Foot = new Vector2(0, bottom + foot / 2);
        var (listTop, listBottom) = (top - head - Gap, foot > 0 ? bottom + foot + Gap : bottom);
        List = new Vector2(0, (listTop + listBottom) / 2);
        ListSize = new Vector2(Width - 2 * Edge, listTop - listBottom);
    }

    /// <summary>Middle of the head, and likewise of the other parts.</summary>
    public Vector2 Head { get; }

    public Vector2 List { get; }
    public Vector2 ListSize { get; }
    public Vector2 Foot { get; }

    /// <summary>Where a cross lies.</summary>
    public Vector2 Corner => _size / 2 - new Vector2(0.1f);

    /// <param name="content">What lies on the panel, seen from its middle.</param>
    public SceneObject Build(Title title, params ReadOnlySpan<SceneObject> content) => Kit.Dialog(_dialog, title, _size, content);
}
