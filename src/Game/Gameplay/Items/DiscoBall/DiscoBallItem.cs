namespace Lumo.Game.Gameplay;

/// <summary>A disco ball clears everything of its colour from the board, all at once.</summary>
public sealed class DiscoBallItem : SpecialItem
{
    private const float RestSeconds = 0.4f;

    /// <summary>The colour that it clears; None where the level had no cubes when it was made.</summary>
    public MatchType EffectiveItemType { get; private set; }

    public override int GetScore() => 1000;
    public override bool CanCastShadow() => true;

    public override void SetUp(ItemFactory factory)
    {
        EffectiveItemType = Description.Color is not MatchType.None and var color ? color : factory.GetRandomMatchType();
        CurrentSpriteRenderer.Picture = DiscoBallLook.PictureOf(EffectiveItemType);
    }

    protected override IEnumerator<Wait> ExplodeCells()
    {
        var rays = new DiscoRays(this, EffectiveItemType);
        var score = GetScore();
        ChangeSorting(Sorting.DiscoBallExplode);
        using var _ = CurrentLevel!.Falls.HoldFalls();
        yield return Wait.For(rays.Send(Picture, static _ => { }));
        Picture.Active = false;
        foreach (var target in rays.Targets)
            if (rays.IsThere(target))
                score += Blast(target.CurrentCell!, countsThoseThatLeave: false);
        CurrentLevel!.RaiseScore(score);
        yield return Wait.Seconds(RestSeconds);
    }
}
