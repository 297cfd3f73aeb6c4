namespace Lumo.Game.Social;

/// <summary>Turns while the player waits. What is done in a moment doesn't make it flash.</summary>
internal sealed class WaitingSign(Func<bool> isWaiting) : Component, IUpdated
{
    private const float Delay = 0.4f;

    private readonly SceneObject _spinner = LoadingIndicator.Build();
    private float _from;

    public static SceneObject Build(Func<bool> isWaiting)
    {
        var sign = new WaitingSign(isWaiting);
        return new SceneObject("Waiting", z: -0.05f) { sign, sign._spinner };
    }

    public void Update()
    {
        if (!isWaiting()) _from = Time.Running;
        _spinner.Active = Time.Running - _from > Delay;
    }

    protected override void OnEnabled() => _from = Time.Running;
}
