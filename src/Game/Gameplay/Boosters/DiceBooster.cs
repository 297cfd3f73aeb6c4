namespace Lumo.Game.Gameplay;

/// <summary>The dice gives all cubes new places. It rolls over the board while they set off.</summary>
public sealed class DiceBooster(SceneObject start, SceneObject board) : Booster
{
    private const float Seconds = 0.9f, Turns = 1.5f;

    private static readonly Picture[] Faces = [Art.Boosters.DiceLarge1, Art.Boosters.DiceLarge2, Art.Boosters.DiceLarge3];

    private readonly Sprite _face = Draw(Faces[0]);

    public override InventoryItemType Item => InventoryItemType.Dice;
    protected override bool CanBeUsedOn(Item item) => item.CanShuffle();

    protected override SceneObject BuildTool() => new("Dice", active: false) { _face };

    /// <summary>Where nothing can be shuffled, it is not spent.</summary>
    public override void Prepare(Cell cell, Action<bool> ready) =>
        ready(cell is { HasItem: true, CurrentItem: { } item } && item.CanShuffle() && ShuffleManager.TryShuffle(cell.CurrentGrid));

    public override IEnumerator<Wait> Work(Cell cell)
    {
        Roll();
        yield return Wait.Seconds(Seconds);
    }

    private void Roll()
    {
        var (from, to) = (start.Position, board.Position);
        Tool.Active = true;
        Tweens.Share(Seconds, share =>
        {
            // two hops, the second one lower, and a different face with every quarter turn
            var height = MathF.Abs(MathF.Sin(share * MathF.PI * 2)) * (share < 0.5f ? 2.4f : 1.1f);
            Tool.Position = Vector3.Lerp(from, to, Eases.At(Ease.OutQuad, share)) + new Vector3(0, height, 0);
            Tool.LocalAngle = (1 - Eases.At(Ease.OutQuad, share)) * 360 * Turns;
            Tool.LocalScale = new Vector3(0.7f + 0.9f * Eases.At(Ease.OutQuad, share));
            _face.Picture = Faces[(int)(Tool.LocalAngle / 90) % Faces.Length];
        }).Of(Tool).OnDone(() =>
        {
            ParticlePool.PlayParticle(BoosterEffects.DicePuff, Tool.Position);
            Tool.Active = false;
        });
    }
}
