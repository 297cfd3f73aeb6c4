using System.Numerics;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;
using Lumo.Game.Social;

namespace Lumo.Game.Events;

/// <summary>Pops up beside a row that was tapped, and leads to the team that the row names.</summary>
/// <param name="referral">Where the player finds the team.</param>
internal sealed class ViewButton(Referral referral)
{
    private const float Distance = 0.92f;

    private KickButton _button = null!;
    private long _teamId;

    /// <summary>To be placed among the rows.</summary>
    public SceneObject Build()
    {
        var (above, below) = (Face(Art.Ui.PopupMintDown, Distance), Face(Art.Ui.PopupMintUp, -Distance));
        _button = new KickButton(above, below);
        return new SceneObject("View", z: -0.02f) { new SortingGroup { Order = 1 }, _button, above, below };
    }

    /// <param name="row">The row that was tapped.</param>
    /// <param name="thing">Where it is.</param>
    /// <param name="isLow">There is more room above it.</param>
    public void Show(RankingRow row, SceneObject thing, bool isLow)
    {
        if (row.TeamId <= 0 || !Neighbours.Teams.CanShowTeams) return;
        _teamId = row.TeamId;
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
            Neighbours.Teams.ShowTeam(_teamId, referral);
        }),
        new Collider(1.9f, 0.9f),
        new SceneObject("Face", scale: Kit.PictureScale) { new Sprite(picture) },
        Kit.Label(Term.View, new(0, 0.03f), ButtonLook.Mint.Ink, 4, 1.4f),
    };
}
