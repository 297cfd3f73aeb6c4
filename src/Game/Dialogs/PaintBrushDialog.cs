using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>Lets the player pick a colour for the paint brush.</summary>
public sealed class PaintBrushDialog : SimpleDialog
{
    private const int Columns = 3;
    private const float Pitch = 1.75f;

    private readonly Action<MatchType> _picked;
    private MatchType _selected = MatchType.None;

    private PaintBrushDialog(Action<MatchType> picked) => _picked = picked;

    /// <param name="picked">Told the colour when the dialog has closed; None for a change of mind.</param>
    public static void Show(Action<MatchType> picked) =>
        DialogManager.Instance.ShowDialog(new Template("PaintBrushDialog", () => new PaintBrushDialog(picked).Build()));

    public override void OnDialogClosed() => _picked(_selected);

    private SceneObject Build()
    {
        var colors = new SceneObject("Colors", at: new(0, -0.3f));
        for (var color = MatchType.Yellow; color <= MatchType.Orange; color++) colors.Add(BuildButton(color));
        return Kit.Dialog(this, Term.PickColor, new(Kit.PanelWidth, 5.4f), colors);
    }

    private SceneObject BuildButton(MatchType color)
    {
        var place = new Vector2((int)color % Columns - 1, 0.5f - (int)color / Columns) * Pitch;
        return new SceneObject("Button " + color, at: place, tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            new EventBasedSpriteButton(() => SelectColor(color)),
            new Collider(1.5f, 1.5f),
            ItemPictures.Draw(BoardPictures.Cube(color, ItemType.None), default, 1.35f),
        };
    }

    private void SelectColor(MatchType color)
    {
        _selected = color;
        Close();
    }
}
