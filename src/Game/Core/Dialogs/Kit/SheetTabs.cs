namespace Lumo.Game.Core.Dialogs;

/// <summary>Several sheets in one place, of which one is seen. Each has a tab on the upper edge of their frame.</summary>
public sealed class SheetTabs : Component, IContinued
{
    /// <summary>How far the tabs stand out of the frame.</summary>
    public const float Height = 0.8f;

    private const float Overlap = 0.13f, Gap = 0.1f, Margin = 0.4f;

    /// <summary>Brings the open tab to the colour of the sheet.</summary>
    private static readonly Color Warm = Color.Hex("#F8E4C6");

    private readonly List<(SceneObject Tab, Sprite Face, Text Name, SceneObject Sheet)> _tabs = [];
    private int _open;

    private SheetTabs() { }

    /// <param name="at">Middle of the frame's upper edge.</param>
    /// <param name="width">Of the frame.</param>
    /// <param name="sheets">Each with the id of its tab's name. The first is open.</param>
    public static SceneObject Build(Vector2 at, float width, params ReadOnlySpan<(string Name, SceneObject Sheet)> sheets)
    {
        var tabs = new SheetTabs();
        var root = new SceneObject("Tabs", at: at + new Vector2(0, (Height - Overlap) / 2)) { tabs };
        var pitch = (width - Margin) / sheets.Length;
        foreach (var (name, sheet) in sheets)
        {
            var number = tabs._tabs.Count;
            var face = new Sprite { Size = Kit.ToPicture(new(pitch - Gap, Height + Overlap)) };
            var label = Kit.Label(name, new(0, -0.05f), Inks.Dark, 4.2f, pitch - 0.4f);
            var tab = new SceneObject("Tab " + name, at: new((number - (sheets.Length - 1) / 2f) * pitch, 0), tag: SpriteButtonListener.SpriteButtonDialogTag)
            {
                new EventBasedSpriteButton(() => tabs.OnTabClicked(number)),
                new Collider(pitch, Height),
                new SceneObject("Face", scale: Kit.PictureScale) { face },
                label,
            };
            tabs._tabs.Add((tab, face, label.Get<Text>()!, sheet));
            root.Add(tab);
        }
        tabs.Show(0);
        return root;
    }

    public void ContinueFrom(IContinued before)
    {
        var old = (SheetTabs)before;
        if (old._tabs.Count == _tabs.Count) Show(old._open);
    }

    private void OnTabClicked(int number)
    {
        Show(number);
        var tab = _tabs[number].Tab;
        tab.KillTweens();
        tab.LocalScale = new Vector3(0.9f);
        tab.ScaleTo(1, 0.2f).Ease(Ease.OutBack, 3);
    }

    private void Show(int open)
    {
        _open = open;
        for (var i = 0; i < _tabs.Count; i++)
        {
            var (tab, face, name, sheet) = _tabs[i];
            sheet.Active = i == open;
            (face.Picture, face.Color, name.Style) = i == open ? (Art.Ui.TabOn, Warm, Inks.Dark) : (Art.Ui.TabOff, Color.White, Inks.Light);
            // the open one covers the edge of the sheet
            tab.LocalPosition = tab.LocalPosition with { Z = i == open ? -0.01f : 0 };
        }
    }
}
