namespace Lumo.Game.Gameplay;

/// <summary>A mole that comes up to see who knocks.</summary>
public sealed class MoleItem : ShyItem
{
    protected override Reaction Closing => MoleLook.Closing;

    public override bool CanFall() => false;
}
