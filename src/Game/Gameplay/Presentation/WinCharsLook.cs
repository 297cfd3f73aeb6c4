using Lumo.Game.Core.Figures;

namespace Lumo.Game.Gameplay;

/// <summary>The three friends dance under fireworks.</summary>
internal static class WinCharsLook
{
    private const float TitleSeconds = 1, FriendsSeconds = 1.3f, JumpSeconds = 0.5f;

    /// <summary>The first rocket rises while it darkens.</summary>
    private const float FlightSeconds = 1.05f;

    /// <summary>When a firework explodes, where, and in which colour.</summary>
    private static readonly IReadOnlyList<(float Time, Vector2 At, string Color)> Fireworks =
    [
        (1.07f, new(-2.1f, 4.6f), "#FF7FC4"), (1.37f, new(2.2f, 5.3f), "#6FD0FF"), (1.67f, new(0.2f, 6.2f), "#FFD35A"),
        (2, new(-2.6f, 6.1f), "#8CF0B0"), (2.3f, new(2.6f, 3.9f), "#FF9A6A"), (2.6f, new(-0.8f, 5.4f), "#C79BFF"),
    ];

    private static readonly ParticleRecipe Sparks = new()
    {
        Pictures = [Art.Effects.Spark],
        Bursts = [new(0, 46, 52)],
        Duration = 0.05f,
        Life = (0.7f, 1.25f),
        Speed = (3, 9),
        Size = (0.25f, 0.5f),
        Pull = new(0, -2.6f),
        Drag = 2.4f,
        Growth = EffectCurves.Shrink,
        Opacity = Curve.Flat(1),
        Points = true,
        Glows = true,
    };

    private static readonly ParticleRecipe Glitter = Sparks with { Pictures = [Art.Effects.Star4], Bursts = [new(0.1f, 16, 20)], Duration = 0.2f, Size = (0.2f, 0.45f), Points = false, Spin = (-90, 90), Growth = EffectCurves.Twinkle };

    private static readonly ParticleRecipe Flame = new()
    {
        Pictures = [Art.Effects.Glow],
        Rate = 120,
        Duration = FlightSeconds,
        Life = 0.45f,
        Size = (0.45f, 0.75f),
        Colors = [Color.Hex("#FFC46A")],
        Growth = EffectCurves.Shrink,
        Trails = true,
        Glows = true,
    };

    private static readonly ParticleRecipe Embers = Glitter with
    {
        Bursts = [],
        Rate = 70,
        Duration = FlightSeconds,
        Life = (0.5f, 0.9f),
        Speed = (0.3f, 1.4f),
        Size = (0.2f, 0.42f),
        Trails = true,
    };

    /// <summary>Builds it in motion, over the darkened level and under the dialog that follows.</summary>
    public static SceneObject Play()
    {
        var show = new SceneObject("Celebration", scale: Kit.ScaleFor(11, 8)) { new SortingGroup { Layer = Layers.Dialogs, Order = -1 } };
        var sky = new SceneObject("Sky") { new SortingGroup { Order = -1 } };
        show.Add(sky);
        var timeline = new Sequence().Of(show);
        foreach (var (time, at, color) in Fireworks) AddFirework(time, at, Color.Hex(color));
        AddFriend(HodgeLook.BuildCheering(), new(2.05f, -4.6f), 0.78f, 0);
        AddFriend(FennickLook.BuildCheering(), new(-2.05f, -4.6f), 0.82f, 0.12f);
        AddFriend(MirelleLook.BuildDancing(), new(0, -5.1f), 0.95f, 0.24f);

        var words = new Text(Localization.Get(Term.Hooray)) { Size = 15, Style = Inks.Outlined("#FFE27A", "#A8300F") };
        var title = new TextWave(words, TextCurver.Bow) { CurveScale = 0.6f, Delay = 0.05f, EaseOverShoot = 2 };
        show.Add(new SceneObject("Title", at: new(0, 1.6f)) { words, title });
        words.Enabled = false;
        timeline.CallAt(TitleSeconds, () =>
        {
            words.Enabled = true;
            title.Animate();
        });
        return show.Enter();

        void AddFirework(float time, Vector2 at, Color color)
        {
            var from = new Vector2(at.X * 0.5f, -9);
            var way = at - from;
            var rocket = new SceneObject("Rocket", at: from, angle: MathF.Atan2(way.Y, way.X) * (180 / MathF.PI) - 90, active: false)
            {
                new Sprite(Art.Items.FireworksRocket) { Order = 1 },
                new SceneObject("Tail", at: new(0, -0.5f)) { new Particles(Flame), new SceneObject { new Particles(Embers) { Color = color } } },
            };
            sky.Add(rocket);
            timeline.CallAt(time - FlightSeconds, () => rocket.Active = true)
                .Insert(time - FlightSeconds, rocket.LocalMoveTo(at, FlightSeconds).Ease(Ease.OutSine))
                .CallAt(time, () => rocket.Get<Sprite>()!.Enabled = false);
            var burst = new SceneObject("Firework", at: at, active: false)
            {
                new SceneObject { new Particles(Debris.Light with { Size = 5, Life = 0.35f }) { Color = color } },
                new SceneObject { new Particles(Sparks) { Color = color } },
                new SceneObject { new Particles(Glitter) { Color = color } },
            };
            sky.Add(burst);
            timeline.CallAt(time, () => burst.Active = true);
        }

        void AddFriend(SceneObject friend, Vector2 at, float size, float late)
        {
            var place = new SceneObject("Friend", at: at - new Vector2(0, 8), scale: size) { friend };
            show.Add(place);
            timeline.Insert(FriendsSeconds + late, place.LocalMoveTo(at, JumpSeconds).Ease(Ease.OutBack, 1.4f));
        }
    }
}
