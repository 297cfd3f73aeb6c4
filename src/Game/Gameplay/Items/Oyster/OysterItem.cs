namespace Lumo.Game.Gameplay;

/// <summary>An oyster with a pearl.</summary>
public sealed class OysterItem : ShyItem
{
    protected override Reaction Closing => OysterLook.Closing;

    public override bool CanCastShadow() => true;

    /// <summary>A group opens it or takes its pearl, however many of its cubes touch it.</summary>
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => LatestExplode != Time.Frame;

    /// <summary>Special items can do both in one frame.</summary>
    public override bool TryExplode(Hit hit) => base.TryExplode(hit with { IsForced = true });
}
