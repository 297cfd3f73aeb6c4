using System.Numerics;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;

namespace Lumo.Game.Events;

/// <summary>Two sheets of a dialog, of which one is seen. Each has a tab on the upper edge of their frame.</summary>
public sealed class DialogTabs : Component
{
    /// <summary>How far the tabs stand out of the frame.</summary>
    public const float Height = 0.8f;

    private const float Overlap = 0.13f;

    /// <summary>Brings the open tab to the colour of the sheet.</summary>
    private static readonly Color Warm = Color.Hex("#F8E4C6");

    private readonly SceneObject[] _sheets;
    private readonly Sprite[] _faces;
    private readonly SceneObject[] _tabs;

    private DialogTabs(SceneObject[] sheets, float width)
    {
        _sheets = sheets;
        _faces = [new(), new()];
        foreach (var face in _faces) face.Size = Kit.ToPicture(new(width, Height + Overlap));
        _tabs = [.. _faces.Select(static _ => new SceneObject("Tab", tag: SpriteButtonListener.SpriteButtonDialogTag))];
    }

    /// <param name="at">Middle of the frame's upper edge.</param>
    /// <param name="width">Of the frame.</param>
    /// <param name="first">Id of the first tab's name, and its sheet.</param>
    /// <param name="second">The same for the other.</param>
    public static SceneObject Build(Vector2 at, float width, (string Name, SceneObject Sheet) first, (string Name, SceneObject Sheet) second)
    {
        var tabWidth = width / 2 - 0.25f;
        var tabs = new DialogTabs([first.Sheet, second.Sheet], tabWidth);
        var root = new SceneObject("Tabs", at: at + new Vector2(0, (Height - Overlap) / 2)) { tabs };
        foreach (var (i, name) in (ReadOnlySpan<(int, string)>)[(0, first.Name), (1, second.Name)])
        {
            var tab = tabs._tabs[i];
            tab.LocalPosition = new Vector3((i - 0.5f) * (tabWidth + 0.1f), 0, 0);
            tab.Add(new EventBasedSpriteButton(() => tabs.OnTabClicked(i)));
            tab.Add(new Collider(tabWidth, Height));
            tab.Add(new SceneObject("Face", scale: Kit.PictureScale) { tabs._faces[i] });
            tab.Add(Kit.Label(name, new(0, -0.05f), Inks.Dark, 4.2f, tabWidth - 0.5f));
            root.Add(tab);
        }
        tabs.Show(0);
        return root;
    }

    private void OnTabClicked(int index)
    {
        Show(index);
        _tabs[index].KillTweens();
        _tabs[index].LocalScale = new Vector3(0.9f);
        _tabs[index].ScaleTo(1, 0.2f).Ease(Ease.OutBack, 3);
    }

    private void Show(int index)
    {
        for (var i = 0; i < _sheets.Length; i++)
        {
            _sheets[i].Active = i == index;
            (_faces[i].Picture, _faces[i].Color) = i == index ? (Art.Ui.TabOn, Warm) : (Art.Ui.TabOff, Color.White);
            // the open one covers the edge of the sheet
            _tabs[i].LocalPosition = _tabs[i].LocalPosition with { Z = i == index ? -0.01f : 0 };
            _tabs[i].GetBelow<Text>()?.Style = i == index ? Inks.Dark : Inks.Light;
        }
    }
}
