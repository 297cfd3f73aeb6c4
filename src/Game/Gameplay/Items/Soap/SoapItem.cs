namespace Lumo.Game.Gameplay;

/// <summary>A bar of soap that falls like a cube. Any hit turns it into foam and sends bubbles into the cells around it, which then have to go too.</summary>
public sealed class SoapItem : LayeredItem
{
    private const float SecondsToLand = 0.55f;

    private bool _isHit;

    public override bool CanCastShadow() => true;

    /// <summary>Its bubbles leave from where it was hit.</summary>
    public override bool CanFall() => !_isHit;

    public override bool TryExplode(Hit hit)
    {
        if (_isHit || !base.TryExplode(hit)) return false;
        _isHit = true;
        if (CanRaiseScore(hit)) CurrentLevel!.RaiseScore(GetScore());
        Run(Burst());
        return false;
    }

    private IEnumerator<Wait> Burst()
    {
        // the hit may still empty other cells
        yield return Wait.Frame;
        if (CurrentCell is not { } cell) yield break;
        var bubbles = 0;
        foreach (var place in (Cell[])[.. cell.GetCachedNeigbours(includeCorners: true), cell])
        {
            // its own cell is about to be empty
            if (!place.CanTakeBubble || ReferenceEquals(place, cell) && !cell.CanBeFilled()) continue;
            place.AddBubble(isReserved: true);
            CurrentLevel!.IncreaseGoal(ItemType.Bubble);
            BubbleLook.Send(Object.Position, Vector3.Lerp(Object.Position, place.GetFrozenPosition(), 0.5f), place, Chance.Play.Range(0.4f, 0.6f), Ease.OutBack);
            bubbles++;
        }
        if (bubbles > 0) AudioManager.PlayAudioPropsLater(SecondsToLand, new AudioProps(AudioTag.ItemSoap1, Sounds.ItemSoap1));
        // or no more would fall, as if this one were still there to be hit
        Uncount();
        CurrentLevel!.DecreaseGoal(ItemType.Soap);
        StartExplode();
    }
}
