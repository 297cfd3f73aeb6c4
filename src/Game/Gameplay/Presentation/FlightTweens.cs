using System.Numerics;
using Lumo.Game.Core;

namespace Lumo.Game.Gameplay;

/// <summary>How things fly off the board.</summary>
public static class FlightTweens
{
    /// <summary>Moves along a curve that is drawn towards a point on its way, from wherever it is by then.</summary>
    public static Tween CurveTo(this SceneObject it, Vector3 middle, Vector3 target, float seconds)
    {
        var start = it.Position;
        return Tweens.Share(seconds, share => it.Position = Auto.Curve(start, middle, target, share)).Of(it).OnStart(() => start = it.Position);
    }
}
