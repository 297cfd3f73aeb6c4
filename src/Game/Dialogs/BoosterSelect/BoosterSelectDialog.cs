using Lumo.Game.Data;

namespace Lumo.Game.Dialogs;

/// <summary>Lets the player choose special items to start a level with. They cost nothing before they stand on the board.</summary>
public abstract class BoosterSelectDialog : SimpleDialog
{
    private const float Pitch = 1.95f;

    public IReadOnlyList<PrelevelDialogBooster> Boosters { get; } = [.. BoosterKind.BeforeLevel.Select(static kind => new PrelevelDialogBooster(kind))];

    protected IReadOnlyList<ItemType> SelectedItems => [.. Boosters.Where(static booster => booster.IsSelected).Select(static booster => booster.BoardItem)];

    /// <summary>It starts the next scene itself and stays in sight until that is there.</summary>
    public override bool ShouldBeClosedOnSceneChange() => false;

    public void UpdateBoosterCounts()
    {
        foreach (var booster in Boosters) booster.UpdateBoosterCounts();
    }

    public override void DialogCreated()
    {
        base.DialogCreated();
        foreach (var booster in Boosters) booster.Init(this);
    }

    /// <summary>The boosters in a row.</summary>
    protected SceneObject BuildBoosters(float y)
    {
        var row = new SceneObject("Boosters", at: new(0, y));
        for (var i = 0; i < Boosters.Count; i++) row.Add(Boosters[i].Build(new Vector2((i - 1) * Pitch, 0)));
        return row;
    }
}
