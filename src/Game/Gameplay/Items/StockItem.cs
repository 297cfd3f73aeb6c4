namespace Lumo.Game.Gameplay;

/// <summary>A large item full of things that count for its goal one by one. Each hit takes one of them; the last one takes the item along.</summary>
public abstract class StockItem(int stock) : LargeItem(stock)
{
    /// <summary>Takes one thing out of it, for all to see and hear.</summary>
    protected abstract void TakeOne(Hit hit);

    public override bool CanGenerateScoreOnEachTryExplode() => true;

    protected override void LoseLayer(Hit hit)
    {
        TakeOne(hit);
        CurrentLevel!.DecreaseGoal(GetItemType());
        // whoever else hits it adds the points to a sum
        if (hit.IsByBooster) CurrentLevel!.RaiseScore(GetScore());
    }

    public override void StartExplode()
    {
        // first, or the sound of the last thing could take its place
        PlayExplodeAudio();
        TakeOne(default);
        base.StartExplode();
    }

    /// <summary>All at once. The blaster pays for the first.</summary>
    public override void ExplodeByBlasterItem()
    {
        CurrentLevel!.RaiseScore((LayerCount - 1) * GetScore());
        for (; LayerCount > 1; LayerCount--)
        {
            TakeOne(default);
            CurrentLevel!.DecreaseGoal(GetItemType());
        }
        CurrentLevel!.DecreaseGoal(GetItemType());
        StartExplode();
    }
}
