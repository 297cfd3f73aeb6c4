namespace Lumo.Game.Gameplay;

/// <summary>A rubber duck. Where several come to the floor together, they set off one after the other.</summary>
public class DuckItem : ToyItem
{
    private const float SecondsBetween = 0.1f;

    private static readonly WorldValue<float> _lastDeparture = new();

    /// <summary>All of it but the eyelid.</summary>
    public Sprite Body { get; } = new();

    /// <summary>The place of the eyelid.</summary>
    public SceneObject Eye { get; } = new("Eye");

    protected override Clip? Idle => DuckLook.Idle;
    protected virtual float SecondsToCelebrate => 0.41f;
    protected virtual Clip Landing => DuckLook.Lands;

    public override void SetUp(ItemFactory factory)
    {
        var look = Description.TiledEditorId - TiledEditorId.Duck1;
        if (look >= 0 && look < DuckLook.Looks.Length) DuckLook.Dress(this, look);
    }

    public override void OnFallEnded()
    {
        base.OnFallEnded();
        Play(Landing);
    }

    protected override IEnumerator<Wait> Celebrate()
    {
        React(Resources.Hits[0]);
        var departure = MathF.Max(Time.Seconds + SecondsToCelebrate, _lastDeparture.Value + SecondsBetween);
        _lastDeparture.Value = departure;
        yield return Wait.Seconds(departure - Time.Seconds);
    }

    public override CollectAnimation GetCollectItem() => CollectAnimation.Generic.Spawn<CollectAnimation>(Middle)
        .Prepare(CurrentLevel!, GetItemType(), GetSorting(), Body.Picture, CurrentCell!);
}
