/*
 * Takes hits on a linked stone and, once the base class reports one as final, lets the whole stone
 * go. TryExplode then sets every piece in Shape to zero layers and starts Crumble, which bursts
 * and removes the pieces in waves outwards from the cell that was hit.
 */
namespace Lumo.Game.Gameplay;

/// <summary>A piece of a stone. When any piece is worn down, the whole stone crumbles from there.</summary>
public sealed class StoneItem() : LinkedItem(layers: 5)
{
    private const float SecondsPerCell = 0.1f;

    protected override Outline Outline => StoneLook.Outline;

    /// <summary>The stone removes itself.</summary>
    public override bool TryExplode(Hit hit)
    {
        // Pieces with zero layers are already crumbling; without this check a hit during the waves
        // could start a second routine.
        if (LayerCount == 0 || !base.TryExplode(hit)) return false;
        if (hit.IsByBooster) CurrentLevel!.RaiseScore(GetScore());
        foreach (var piece in Shape.Values) ((StoneItem)piece).LayerCount = 0;
        Routine.InScene(Crumble(CurrentCell!));
        return false;
    }

    protected override void LoseLayer(Hit hit)
    {
        base.LoseLayer(hit);
        PlayOnAll(StoneLook.Shudders);
    }

    private IEnumerator<Wait> Crumble(Cell from)
    {
        // A copy to strike cells from: a piece that borders two burst ones still joins only one
        // wave, and Shape stays whole.
        var left = Shape.ToDictionary();
        left.Remove(from, out var first);
        // Held until the last wave is gone.
        using var _ = CurrentLevel!.Falls.HoldProgress();
        for (List<(Cell Cell, LinkedItem Piece)> wave = [(from, first!)]; wave.Count > 0;)
        {
            foreach (var (_, piece) in wave) ((StoneItem)piece).Burst();
            yield return Wait.Seconds(SecondsPerCell);
            foreach (var (_, piece) in wave) piece.RemoveSelf();
            var next = new List<(Cell, LinkedItem)>();
            foreach (var (cell, _) in wave)
                foreach (var neighbour in cell.GetCachedNeigbours(includeCorners: false))
                    if (left.Remove(neighbour, out var piece))
                        next.Add((neighbour, piece));
            wave = next;
        }
    }

    private void Burst()
    {
        CurrentLevel!.DecreaseGoal(ItemType.Stone);
        CurrentLevel!.RaiseScore(GetScore());
        PlayExplodeAudio();
        PlayOnExplodeStartedAnimation();
        Picture.Active = false;
    }
}
