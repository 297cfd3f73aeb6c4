namespace Lumo.Game.Gameplay;

/// <summary>
/// Decides what Pip does. He idles by himself, and reacts to what the level tells him; some reactions come only once in a
/// while, and after a lost level he is sad until it goes on.
/// </summary>
public sealed class PlayDogSkeletonAni(Animator animator) : Component
{
    private const float Pause = 0.1f, TargetChangeSeconds = 5, BlendSeconds = 0.15f;

    private bool _isPreLosePlayed, _isInTargetChangeTime;
    private int _idleIndex, _played;

    /// <summary>What he was last seen doing.</summary>
    public DogState CurState { get; private set; }

    protected override void OnWake()
    {
        animator.Blend = BlendSeconds;
        animator.Enabled = World.Current.Drawing.IsWatched;
        animator.Completed += _ => Run(WaitAndPlay());
    }

    protected override void OnStart() => SetState(DogState.Idle);

    /// <summary>Shows him a special item that has been made.</summary>
    public void Admire(ItemType specialItem) => SetState(specialItem switch
    {
        ItemType.Rocket or ItemType.DoubleRocket or ItemType.DiscoBallAndRocket => DogState.Rocket,
        ItemType.DiscoBall or ItemType.DoubleDiscoBall => DogState.Disco,
        _ => DogState.Bomb,
    });

    /// <summary>Asks for a reaction. He doesn't give every one of them.</summary>
    public void SetState(DogState state)
    {
        switch (state)
        {
            case DogState.Disco or DogState.Rocket or DogState.Bomb when CurState is DogState.Disco or DogState.Rocket or DogState.Bomb:
            case DogState.PreDie when _isPreLosePlayed:
            case DogState.TargetChange when _isInTargetChangeTime:
                return;
            case DogState.PreDie:
                _isPreLosePlayed = true;
                break;
            case DogState.TargetChange:
                Run(InTargetChange());
                break;
            case DogState.Relive:
                _isPreLosePlayed = false;
                break;
            case var _ when CurState == DogState.Die:
                return;
        }
        if (state != DogState.Idle) _idleIndex = 0;
        if (PipClips.Of(state) is not { Count: > 0 } clips) return;
        CurState = state;
        _played++;
        animator.Play(Chance.Looks.Pick(clips));
    }

    /// <summary>After a moment he idles on, every third time in a livelier way.</summary>
    private IEnumerator<Wait> WaitAndPlay()
    {
        var played = _played;
        yield return Wait.Seconds(Pause);
        // a reaction that began meanwhile is not to be cut off
        if (CurState == DogState.Die || played != _played) yield break;
        SetState(++_idleIndex <= 2 ? DogState.Idle : DogState.SpecialIdle);
    }

    private IEnumerator<Wait> InTargetChange()
    {
        _isInTargetChangeTime = true;
        try
        {
            yield return Wait.RealSeconds(TargetChangeSeconds);
        }
        finally
        {
            _isInTargetChangeTime = false;
        }
    }
}
