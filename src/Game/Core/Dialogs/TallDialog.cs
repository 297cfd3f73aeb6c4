using Lumo.Game.Core.Lists;

namespace Lumo.Game.Core.Dialogs;

/// <summary>
/// The room of a dialog with a long list. It is as high as the screen, so that a tall one shows more rows: a head at the top,
/// perhaps a foot with a button, and the list in all that is left between them. It grows and shrinks with the window.
/// </summary>
public sealed class TallDialog
{
    private const float Width = 7.1f, Least = 9.4f, Most = 15.4f, Around = 1.75f, Edge = 0.34f, Ribbon = 1.2f, Gap = 0.14f;

    private readonly SimpleDialog _dialog;
    private Vector2 _size;
    private SceneObject _panel = null!;
    private SceneObject[] _head = [], _list = [], _foot = [];

    /// <param name="head">Height of the head.</param>
    /// <param name="foot">Height of the foot, or 0.</param>
    public TallDialog(SimpleDialog dialog, float head, float foot = 0)
    {
        _dialog = dialog;
        _size = new Vector2(Width, FindHeight());
        var (top, bottom) = (_size.Y / 2 - Ribbon, Edge - _size.Y / 2);
        Head = new Vector2(0, top - head / 2);
        Foot = new Vector2(0, bottom + foot / 2);
        var (listTop, listBottom) = (top - head - Gap, foot > 0 ? bottom + foot + Gap : bottom);
        List = new Vector2(0, (listTop + listBottom) / 2);
        ListSize = new Vector2(Width - 2 * Edge, listTop - listBottom);
    }

    /// <summary>Middle of the head, and likewise of the other parts. All this is for building the dialog; later it moves by itself.</summary>
    public Vector2 Head { get; }

    public Vector2 List { get; }
    public Vector2 ListSize { get; }
    public Vector2 Foot { get; }

    /// <summary>Where a cross lies.</summary>
    public Vector2 Corner => _size / 2 - new Vector2(0.1f);

    /// <param name="list">What lies in the middle. A <see cref="ListTray"/> there becomes higher with the dialog.</param>
    /// <param name="head">Stays at the upper edge.</param>
    /// <param name="foot">Stays at the lower edge.</param>
    public SceneObject Build(Title title, SceneObject[] list, SceneObject[] head, params SceneObject[] foot)
    {
        var root = Kit.Dialog(_dialog, title, _size, [.. list, .. head, .. foot]);
        _panel = root.Children[0];
        (_list, _foot) = (list, foot);
        // the ribbon and the cross belong to it too
        _head = [.. root.Children[1..].ToArray().Except(list).Except(foot)];
        _dialog.Room = this;
        return root;
    }

    /// <summary>Grows or shrinks with the window.</summary>
    internal void Fit()
    {
        var growth = new Vector2(0, FindHeight() - _size.Y);
        if (growth.Y == 0) return;
        _size += growth;
        _dialog.TouchBounds!.Size += growth;
        _panel.Get<Sprite>()!.Size += Kit.ToPicture(growth);
        foreach (var piece in _head) piece.LocalPosition += new Vector3(growth / 2, 0);
        foreach (var piece in _foot) piece.LocalPosition -= new Vector3(growth / 2, 0);
        foreach (var tray in _list.SelectMany(static piece => piece.CollectBelow<ListTray>())) tray.Size += growth;
    }

    private float FindHeight()
    {
        var width = CameraHelper.IsIpad ? _dialog.IPadReferenceWidth : _dialog.ReferenceWidth;
        var height = Math.Clamp(CameraHelper.FreeHeight / CameraHelper.Width * width - Around, Least, Most);
        _dialog.ReferenceHeight = height + Around;
        return height;
    }
}
