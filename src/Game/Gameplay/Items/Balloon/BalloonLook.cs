namespace Lumo.Game.Gameplay;

/// <summary>What balloons look like, and how they pop.</summary>
public static class BalloonLook
{
    /// <summary>All balloons pop alike, in their own colours.</summary>
    public static readonly Reaction Pops = new(AudioTag.ItemBalloon, Debris.PaintedEffect("BalloonPops",
        [
            Debris.Light,
            Debris.Light with { Pictures = [Art.Effects.ShockRing], Size = 1.5f, Growth = EffectCurves.Wave, Life = 0.16f },
            Debris.Pieces with
            {
                Pictures = [Art.Items.BalloonPiece1, Art.Items.BalloonPiece2],
                Bursts = [new(0, 8, 9)],
                Life = (0.4f, 0.65f),
                Speed = (2.5f, 6),
                Size = (0.24f, 0.42f),
                Area = new(0.38f, 0.42f),
                Radiates = true,
                Drag = 3,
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
        GoalPicture = Art.Items.Balloon,
    };
}
