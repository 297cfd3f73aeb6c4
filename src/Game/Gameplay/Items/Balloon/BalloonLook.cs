using Lumo.Game.Core;
using Lumo.Game.Core.Audio;

namespace Lumo.Game.Gameplay;

/// <summary>What balloons look like, and how they pop.</summary>
public static class BalloonLook
{
    /// <summary>All balloons pop alike, in their own colours.</summary>
    public static readonly Reaction Pops = new(AudioTag.ItemBalloon, Debris.Effect("BalloonPops",
        [
            Debris.Light,
            Debris.Light with { Pictures = [Art.Effects.ShockRing], Size = 1.9f, Growth = EffectCurves.Wave, Life = 0.22f },
            Debris.Pieces with
            {
                Pictures = [Art.Items.BalloonPiece1, Art.Items.BalloonPiece2],
                Bursts = [new(0, 8, 9)],
                Life = (0.4f, 0.65f),
                Speed = (3.5f, 7),
                Size = (0.2f, 0.34f),
                Drag = 3,
                Spread = 180,
            },
        ],
        Debris.Sparkles))
    { Variants = [Sounds.ItemBalloon1, Sounds.ItemBalloon2, Sounds.ItemBalloon3] };

    public static readonly ItemResources Resources = new()
    {
        Template = new("Balloon", static () => new BalloonItem
        {
            FallListener = new BalloonSquashAndStretchOnFall(),
            Picture = { new Sprite(Art.Items.Balloon) },
        }.Build()),
        Hits = [Pops],
    };

    [Showcase("Balloon")]
    private static void Show() => ItemShowcase.Show(TiledEditorId.Balloon, TiledEditorId.Balloon, TiledEditorId.Balloon);
}
