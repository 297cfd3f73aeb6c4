namespace Lumo.Game.Gameplay;

/// <summary>
/// Rays from a disco ball to everything of its colour, one after the other, in an order that nobody foresees. When the
/// last one has arrived, they burn on for a moment, until all is ready for the great end.
/// </summary>
internal sealed class DiscoRays
{
    private const float StartSeconds = 0.1f, SecondsPerRay = 0.05f, HoldSeconds = 0.3f, ChargeSeconds = 0.65f;

    /// <summary>Rays that leave while one is on its way.</summary>
    private const int RaysPerFlight = 4;

    private readonly MatchType _color;

    /// <summary>Chooses the targets, while the ball still stands in its cell.</summary>
    public DiscoRays(SpecialItem ball, MatchType color)
    {
        _color = color;
        foreach (var cell in ball.CurrentCell!.CurrentGrid.WalkOnExistings())
            if (cell is { HasItem: true, CurrentItem: { } item } && !ReferenceEquals(item, ball) && IsTarget(cell, item))
                Targets.Add(item);
        Chance.Play.Shuffle(Targets);
        foreach (var item in Targets) item.ToBeExplodedBy = ExplodeReason.Disco;
    }

    public List<Item> Targets { get; } = [];

    /// <summary>Sends the rays, and lasts until all is ready for the end.</summary>
    /// <param name="picture">What is to be seen of the ball.</param>
    /// <param name="reached">Called for each target that its ray has reached.</param>
    public IEnumerator<Wait> Send(SceneObject picture, Action<Item> reached)
    {
        var light = DiscoLight.Begin(picture, _color);
        try
        {
            yield return Wait.Every(SecondsPerRay, Next, first: StartSeconds);
            yield return Wait.Seconds(HoldSeconds);
            light?.Charge(ChargeSeconds);
            yield return Wait.Seconds(ChargeSeconds);
        }
        finally
        {
            light?.End();
        }
        AudioManager.Play(AudioTag.ItemSpecialDiscoExplode);

        bool Next(int step)
        {
            if (step < Targets.Count && IsThere(Targets[step]))
            {
                AudioManager.Play(AudioTag.ItemSpecialDiscoRay, PlayMode.Multiple);
                light?.Send(Targets[step], RaysPerFlight * SecondsPerRay);
            }
            var arrived = step - RaysPerFlight;
            if (arrived >= 0 && arrived < Targets.Count && IsThere(Targets[arrived]))
            {
                var place = Targets[arrived].Object.Position;
                reached(Targets[arrived]);
                light?.Arrive(place, IsThere(Targets[arrived]) ? Targets[arrived] : null);
            }
            return arrived < Targets.Count;
        }
    }

    /// <summary>A target may have been cleared by something else, and even come back as another cube.</summary>
    public bool IsThere(Item target) => target is { Destroyed: false, ReCycled: false, CurrentCell: not null } && target.GetMatchType() == _color;

    private bool IsTarget(Cell cell, Item item) =>
        item.GetMatchType() == _color && item.CanBeEffectedByDiscoBall() && item.IncomingFireworksRocketCount == 0 &&
        !cell.HasCellItem() && !cell.ReservedForGeneratorItem;
}
