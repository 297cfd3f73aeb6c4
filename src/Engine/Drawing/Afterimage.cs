namespace Lumo.Engine;

/// <summary>What something looked like at one moment, so that it can leave in good style while the thing itself has gone already.</summary>
public sealed class Afterimage : Visual
{
    private readonly Canvas _canvas = new();
    private readonly Matrix3x2 _wayBack;

    private Afterimage(SceneObject thing)
    {
        World.Current.Drawing.Paint(_canvas, thing);
        Matrix3x2.Invert(thing.Matrix, out _wayBack);
    }

    /// <summary>Leaves one in the place of a thing, to be moved and faded. Null where nobody looks.</summary>
    public static Afterimage? Leave(SceneObject thing, Layer layer, float z)
    {
        if (!World.Current.Drawing.IsWatched) return null;
        var image = new Afterimage(thing) { Layer = layer };
        var place = new SceneObject("Afterimage of " + thing.Name) { image }.Enter();
        (place.Position, place.LocalScale) = (thing.Position with { Z = z }, thing.Scale);
        return image;
    }

    internal override void Paint(Canvas canvas) => canvas.Draw(_canvas, _wayBack * Object.Matrix, Color.A);
}
