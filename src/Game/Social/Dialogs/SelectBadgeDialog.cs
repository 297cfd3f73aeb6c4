namespace Lumo.Game.Social;

/// <summary>All badges, to choose one for a new team.</summary>
public sealed class SelectBadgeDialog : SimpleDialog
{
    private const int Columns = 5;
    private const float Pitch = 1.13f, BadgeHeight = 1;

    /// <param name="onBadgeSelected">Told of its name.</param>
    public static void Show(Action<string> onBadgeSelected) =>
        DialogManager.Instance.ShowDialog(new Template("SelectBadgeDialog", () => new SelectBadgeDialog().Build(onBadgeSelected)));

    private SceneObject Build(Action<string> onBadgeSelected)
    {
        var rows = (Badges.Names.Count + Columns - 1) / Columns;
        var grid = new SceneObject("Badges", at: new(0, (rows - 1) / 2f * Pitch - 0.4f));
        for (var i = 0; i < Badges.Names.Count; i++)
        {
            var (name, picture) = (Badges.Names[i], Badges.GetBadge(Badges.Names[i]));
            grid.Add(new SceneObject(name, at: new Vector2(i % Columns - (Columns - 1) / 2f, -(i / Columns)) * Pitch, scale: BadgeHeight / picture.Size.Y,
                tag: SpriteButtonListener.SpriteButtonDialogTag)
            {
                new EventBasedSpriteButton(() =>
                {
                    onBadgeSelected(name);
                    Close();
                }),
                new Collider(picture.Size.X, picture.Size.Y),
                new Sprite(picture),
            });
        }
        return Kit.Dialog(this, Term.ChooseBadge, new(Kit.PanelWidth, rows * Pitch + 2), grid);
    }
}
