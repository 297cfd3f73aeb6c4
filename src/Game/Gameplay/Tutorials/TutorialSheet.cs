namespace Lumo.Game.Gameplay;

/// <summary>One picture of a tutorial: the dark over the level with all that lies on it. It keeps taps from the level.</summary>
public sealed class TutorialSheet(DarkSheet dark, Collider cover) : Component
{
    private const float InSeconds = 0.3f, OutSeconds = 0.15f;

    protected override void OnWake()
    {
        var alpha = dark.Alpha;
        dark.Alpha = 0;
        dark.FadeTo(alpha, InSeconds);
    }

    /// <summary>Taps beside the words reach the level from now on.</summary>
    public void LetThrough() => cover.Enabled = false;

    public void FadeOut()
    {
        foreach (var collider in Object.CollectBelow<Collider>()) collider.Enabled = false;
        foreach (var visual in Object.CollectBelow<Visual>()) visual.FadeTo(0, OutSeconds);
        dark.FadeTo(0, OutSeconds).OnDone(Object.Destroy);
    }
}
