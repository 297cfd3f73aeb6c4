namespace Lumo.Engine;

/// <summary>Called once a frame, from the frame after <see cref="Component.OnStart"/> was due.</summary>
public interface IUpdated
{
    /// <summary>Lower numbers come first; equal ones by age.</summary>
    int UpdateOrder => 0;

    void Update();
}

/// <summary>Called once a frame after all updates, routines, tweens and clips.</summary>
public interface ILateUpdated
{
    int LateUpdateOrder => 0;

    void LateUpdate();
}

/// <summary>Told when the player leaves the game for a while and comes back; each exactly once.</summary>
public interface IPaused
{
    void Paused(bool away);
}

/// <summary>Told when the player has changed the window.</summary>
public interface IResized
{
    void Resized();
}

/// <summary>Told when the program ends, after a pause.</summary>
public interface IQuitting
{
    void Quitting();
}

/// <summary>Clips and particles: moved on once a frame, after the tweens.</summary>
internal interface IAnimated
{
    void Animate(float delta);
}
