namespace Lumo.Game.Core.Display;

/// <summary>Lets a figure do one thing after another, chosen by chance: some things often, some rarely.</summary>
/// <param name="animator">Plays the first clip by itself.</param>
public sealed class RandomClips(Animator animator, params (string Name, int Weight)[] clips) : Component
{
    private const float Pause = 0.1f;

    private readonly int[] _sums = Statistics.ConvertToWeightedArray(clips.Select(static clip => clip.Weight));

    protected override void OnStart() => animator.Completed += PlayNext;

    protected override void OnDestroyed() => animator.Completed -= PlayNext;

    private void PlayNext(Clip ended)
    {
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(Pause);
            animator.Play(clips[Chance.Looks.PickWeighted(_sums)].Name);
        }
    }
}
