namespace Lumo.Game.Map;

/// <summary>The level chest lights up when the player has just come to it.</summary>
public sealed class LevelChestReadyAnimation(LumoChestDisplay display) : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        display.UpdateDisplayWithGlowAnimation();
        yield break;
    }
}
