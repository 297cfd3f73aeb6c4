namespace Lumo.Game.Gameplay;

/// <summary>A fish that blows bubbles. Each settles around something else on the board.</summary>
public sealed class FishItem : ThrowerItem
{
    private const float BlowSeconds = 0.15f, SecondsPerUnit = 0.125f, LeastSeconds = 0.3f, MostSeconds = 0.8f;

    protected override int Needed => CurrentLevel!.LeftBubbleCount();
    protected override (Clip Awake, Clip Asleep) Clips => FishLook.Clips;

    public override int GetScore() => 0;
    public override void SetUp(ItemFactory factory) => TurnTo(right: Description.TiledEditorId != TiledEditorId.Fish2);

    protected override Cell? FindTarget()
    {
        var cells = CurrentCell!.CurrentGrid.WalkOnExistings().Where(static cell => cell.CanTakeBubble).ToList();
        return cells.Count == 0 ? null : Chance.Play.Pick(cells);
    }

    protected override void ThrowTo(Cell target)
    {
        target.AddBubble(isReserved: true);
        var from = Object.Position + new Vector3(FishLook.Mouth.X * Side, FishLook.Mouth.Y, 0);
        var way = target.GetFrozenPosition() - from;
        // up first, and a little to where it looks
        var middle = from + way / 2 + new Vector3(0.4f * Side, 1, 0) * way.Length() / 4;
        BubbleLook.Send(from, middle, target, Math.Clamp(way.Length() * SecondsPerUnit, LeastSeconds, MostSeconds), Ease.InOutSine)
            .After(BlowSeconds).OnDone(static () => AudioManager.Play(AudioTag.ItemBubblePlace));
    }
}
