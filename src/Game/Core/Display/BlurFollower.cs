namespace Lumo.Game.Core.Display;

/// <summary>A ghost that repeats another sprite's movements some frames later, a little behind it.</summary>
public sealed class BlurFollower(Sprite target, Sprite ghost, int delayInFrames) : Component, IUpdated
{
    private readonly Queue<(Vector3 Position, Vector3 Angles, Vector3 Scale)> _past = new(delayInFrames);

    public void Update()
    {
        var followed = target.Object;
        _past.Enqueue((followed.Position, followed.LocalAngles, followed.LocalScale));
        if (_past.Count < delayInFrames) return;
        var (position, angles, scale) = _past.Dequeue();
        ghost.Enabled = true;
        ghost.Object.Position = position + new Vector3(0, 0, delayInFrames / 100f);
        ghost.Object.LocalAngles = angles;
        ghost.Object.LocalScale = scale;
    }

    protected override void OnWake() => ghost.Enabled = false;
}
