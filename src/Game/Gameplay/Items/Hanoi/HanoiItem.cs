namespace Lumo.Game.Gameplay;

/// <summary>Rings on a stick. Each hit throws one off; the last one takes the stick with it.</summary>
public sealed class HanoiItem() : LayeredItem(layers: 4)
{
    public override bool CanFall() => false;
    public override bool CanBeTapped() => false;
    public override bool CanShadowDrop() => true;

    protected override void LoseLayer(Hit hit)
    {
        // neighbours throw their rings in different ways
        React(Resources.Hits[LayerCount] with { Clip = HanoiLook.ThrowOf(LayerCount, CurrentCell!.X + CurrentCell.Y) });
        AudioManager.FilterQueue(AudioTag.ClassicExplode);
    }
}
