namespace Lumo.Game.Core;

/// <summary>
/// Somebody outside of the game, such as a payment service, says here what the game wants to know. That may happen on any thread,
/// late, never or several times; the game hears it on its own thread.
/// </summary>
/// <param name="heard">Told each time.</param>
public sealed class Answer<T>(Action<T> heard)
{
    private readonly World _world = World.Current;

    public void Give(T answer) => _world.Do(() => heard(answer));
}
