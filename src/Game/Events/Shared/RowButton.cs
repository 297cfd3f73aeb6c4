using System.Numerics;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;

namespace Lumo.Game.Events;

/// <summary>Pops up beside a row that was tapped.</summary>
/// <param name="action">What it does with the row.</param>
internal sealed class RowButton(RowAction action)
{
    private const float Distance = 0.92f;

    private KickButton _button = null!;
    private RankingRow _row = null!;

    /// <summary>To be placed among the rows.</summary>
    public SceneObject Build()
    {
        var (above, below) = action.IsHarsh
            ? (Face(Art.Ui.PopupRedDown, Distance), Face(Art.Ui.PopupRedUp, -Distance))
            : (Face(Art.Ui.PopupMintDown, Distance), Face(Art.Ui.PopupMintUp, -Distance));
        _button = new KickButton(above, below);
        return new SceneObject(action.Term, z: -0.02f) { new SortingGroup { Order = 1 }, _button, above, below };
    }

    /// <param name="row">The row that was tapped.</param>
    /// <param name="thing">Where it is.</param>
    /// <param name="isLow">There is more room above it.</param>
    public void Show(RankingRow row, SceneObject thing, bool isLow)
    {
        if (!action.IsFor(row)) return;
        _row = row;
        var view = _button.Object;
        view.LocalPosition = thing.LocalPosition with { Z = view.LocalPosition.Z };
        _button.Show(isLow);
        view.KillTweens();
        view.LocalScale = Vector3.Zero;
        view.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
    }

    private SceneObject Face(Picture picture, float y) => new(KickButton.Name, at: new(0, y), tag: SpriteButtonListener.SpriteButtonDialogTag)
    {
        new EventBasedButton(() =>
        {
            _button.Hide();
            action.Act(_row);
        }),
        new Collider(1.9f, 0.9f),
        new SceneObject("Face", scale: Kit.PictureScale) { new Sprite(picture) },
        Kit.Label(action.Term, new(0, 0.03f), (action.IsHarsh ? ButtonLook.Red : ButtonLook.Mint).Ink, 4, 1.4f),
    };
}
