namespace Lumo.Game.Gameplay;

/// <summary>The dice gives all cubes new places. It rolls over the board while they set off.</summary>
public sealed class DiceBooster(SceneObject dice, Sprite face, SceneObject start, SceneObject board) : Booster
{
    private const float Seconds = 0.9f, Turns = 1.5f;

    private static readonly Picture[] Faces = [Art.Boosters.DiceLarge1, Art.Boosters.DiceLarge2, Art.Boosters.DiceLarge3];

    public override InventoryItemType Item => InventoryItemType.Dice;
    protected override bool CanBeUsedOn(Item item) => item.CanShuffle();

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
        dice.Active = true;
        Tweens.Share(Seconds, share =>
        {
            // two hops, the second one lower, and a different face with every quarter turn
            var height = MathF.Abs(MathF.Sin(share * MathF.PI * 2)) * (share < 0.5f ? 2.4f : 1.1f);
            dice.Position = Vector3.Lerp(from, to, Eases.At(Ease.OutQuad, share)) + new Vector3(0, height, 0);
            dice.LocalAngle = (1 - Eases.At(Ease.OutQuad, share)) * 360 * Turns;
            dice.LocalScale = new Vector3(0.7f + 0.9f * Eases.At(Ease.OutQuad, share));
            face.Picture = Faces[(int)(dice.LocalAngle / 90) % Faces.Length];
        }).Of(dice).OnDone(() =>
        {
            ParticlePool.PlayParticle(BoosterEffects.DicePuff, dice.Position);
            dice.Active = false;
        });
    }
}
