namespace Lumo.Game.Gameplay;

/// <summary>
/// A crate of soda in several colours, or in one. Cubes take a bottle of their colour from beside it, everything else takes
/// any. The last bottle takes the crate along.
/// </summary>
public sealed class SodaItem(IReadOnlyList<SodaBottle> bottles) : StockItem(bottles.Count)
{
    private readonly List<SodaBottle> _standing = [];
    private bool _hasLostOne;

    public override ItemType GetItemType() => ItemType.Soda;
    public override int GetScore() => 1000;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => _standing.Exists(bottle => bottle.Color == sourceType);

    /// <summary>A blast pays for bottles, not for cells.</summary>
    public override bool CanGenerateScoreThisTurn() => _hasLostOne;

    public override void SetUp(ItemFactory factory)
    {
        var places = SodaLook.PlacesIn(Description);
        LayerCount = places.Length;
        _standing.Clear();
        for (var i = 0; i < bottles.Count; i++)
        {
            bottles[i].Object.Active = i < places.Length;
            if (i >= places.Length) continue;
            bottles[i].Set(places[i].Color, places[i].At, places[i].Order);
            _standing.Add(bottles[i]);
        }
    }

    public override bool TryExplode(Hit hit)
    {
        var count = LayerCount;
        var isLast = base.TryExplode(hit);
        _hasLostOne = isLast || LayerCount < count;
        return isLast;
    }

    protected override void TakeOne(Hit hit)
    {
        var color = hit.Beside ?? Chance.Play.Pick(_standing).Color;
        var bottle = _standing.FindLast(bottle => bottle.Color == color)!;
        _standing.Remove(bottle);
        bottle.Object.Active = false;
        React(SodaLook.PopOf(color), bottle.Object.Position);
        foreach (var other in _standing) other.Shake();
    }
}
