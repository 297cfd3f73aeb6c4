namespace Lumo.Game.Gameplay;

/// <summary>Sends things straight to their goal: they exist nowhere else.</summary>
public abstract class GoalSenderItem : DispenserItem
{
    /// <summary>What it sends.</summary>
    protected abstract ItemType Goal { get; }

    protected sealed override int Needed => CurrentLevel!.LeftToCollect(Goal);

    public override int GetScore() => 500;
    public override bool CanGenerateScoreOnEachTryExplode() => true;
    public override bool CanCastShadow() => true;

    protected override void Send(Hit hit)
    {
        React(Resources.Hits[^1]);
        Resources.Animators[0].Spawn<CollectAnimation>(Object.Position).Prepare(CurrentLevel!, Goal, Sorting.Collecting, null, CurrentCell!).StartAnimation();
        if (CanRaiseScore(hit)) CurrentLevel!.RaiseScore(GetScore());
    }

    public override void PlayExplodeAudio() => Resources.Hits[0].PlaySound();
    public override void PlayOnExplodeStartedAnimation() => PlayEffect(Resources.Hits[0]);
}
