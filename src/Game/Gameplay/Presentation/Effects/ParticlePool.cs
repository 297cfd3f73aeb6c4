namespace Lumo.Game.Gameplay;

/// <summary>
/// Plays effects. They are only there to be seen: where nobody looks there are none, so the answer can be null and a game
/// must never depend on one.
/// </summary>
public static class ParticlePool
{
    /// <summary>Makes in advance what comes in great numbers, so that a full board can burst without a hitch.</summary>
    public static void Prepare()
    {
        if (!World.Current.Drawing.IsWatched) return;
        CubeEffects.SolidColorExplosion.CreatePool(90);
        BlastEffects.BombExplodeParticle.CreatePool(10);
    }

    /// <summary>Starts an effect at a place in the world.</summary>
    public static ParticlePlayer? PlayParticle(Template effect, Vector3 at)
    {
        if (!World.Current.Drawing.IsWatched) return null;
        effect.CreatePool();
        return effect.Spawn<ParticlePlayer>(at);
    }

    /// <summary>Starts an effect that goes with an item, and ends with it.</summary>
    public static ParticlePlayer? PlayParticle(Template effect, Item owner)
    {
        if (PlayParticle(effect, Vector3.Zero) is not { } player) return null;
        player.Object.SetParent(owner.Object, keepPlace: false);
        owner.CleanUpResources += () =>
        {
            // by now it may have ended, and belong to another item
            if (player.Object.Parent == owner.Object) player.HardStop();
        };
        return player;
    }
}
