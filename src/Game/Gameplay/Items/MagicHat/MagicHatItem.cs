namespace Lumo.Game.Gameplay;

/// <summary>A magician's hat. A carrot leaps out of it at each hit.</summary>
public sealed class MagicHatItem : GoalSenderItem
{
    protected override ItemType Goal => ItemType.Carrot;
    protected override Clip Idle => MagicHatLook.Idle;

    public override bool CanBeTapped() => false;
}
