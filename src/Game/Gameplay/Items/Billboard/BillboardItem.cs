namespace Lumo.Game.Gameplay;

/// <summary>A piece of a lit sign. Each hit puts out one lamp; when all are out, the sign comes down.</summary>
public sealed class BillboardItem() : LinkedItem(layers: 1)
{
    private int _attempts;

    protected override Outline Outline => BillboardLook.Outline;
    protected override Clip? Idle => LayerCount > 0 ? BillboardLook.Idle : null;

    /// <summary>Only the first hit pays.</summary>
    public override bool CanGenerateScoreOnEachTryExplode() => _attempts <= 1;

    /// <summary>The sign removes itself.</summary>
    public override bool TryExplode(Hit hit)
    {
        _attempts++;
        if (LayerCount == 0 || !base.TryExplode(hit)) return false;
        LayerCount = 0;
        CurrentLevel!.DecreaseGoal(ItemType.Billboard);
        React(BillboardLook.GoesDark);
        if (hit.IsByBooster) CurrentLevel!.RaiseScore(GetScore());
        if (Shape.Values.Any(static piece => piece.LayerCount > 0)) return false;
        BillboardLook.ComesDown.PlaySound();
        foreach (var piece in Shape.Values) piece.StartExplode();
        return false;
    }
}
