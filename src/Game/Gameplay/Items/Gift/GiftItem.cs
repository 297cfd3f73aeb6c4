namespace Lumo.Game.Gameplay;

/// <summary>A gift that stands where it is, until a hit unwraps the snow globe in it. That falls like a cube.</summary>
public sealed class GiftItem(Particles snow) : LayeredItem(layers: 2)
{
    /// <summary>Landings of all globes, which bounce in turns.</summary>
    private static readonly WorldValue<int> _landings = new();

    public override bool CanFall() => LayerCount == 1;
    public override bool CanShadowDrop() => true;

    protected override void LoseLayer(Hit hit)
    {
        base.LoseLayer(hit);
        snow.Play();
    }

    public override void OnFallEnded()
    {
        Play(GiftLook.Bounces[++_landings.Value % GiftLook.Bounces.Length]);
        snow.Play();
    }

    public override void PlayWrongMove()
    {
        base.PlayWrongMove();
        if (LayerCount == 1) snow.Play();
    }
}
