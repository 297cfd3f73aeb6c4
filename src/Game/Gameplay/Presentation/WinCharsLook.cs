using Lumo.Game.Core.Figures;

namespace Lumo.Game.Gameplay;

/// <summary>The three friends dance under fireworks.</summary>
internal static class WinCharsLook
{
    private const float TitleSeconds = 1, FriendsSeconds = 1.3f, JumpSeconds = 0.5f, FlightSeconds = 0.67f;

    /// <summary>When a firework explodes, where, and in which colour. The first two can be seen on their way.</summary>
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

    private static readonly ParticleRecipe Ascent = new()
    {
        Pictures = [Art.Effects.Glow],
        Rate = 200,
        Duration = FlightSeconds,
        Life = 0.4f,
        Size = (0.14f, 0.3f),
        Colors = [Color.Hex("#FFE2A0")],
        Growth = EffectCurves.Shrink,
        Trails = true,
        Glows = true,
    };

    /// <summary>Builds it in motion, over the darkened level and under the dialog that follows.</summary>
    public static SceneObject Play()
    {
        var show = new SceneObject("Celebration", scale: Kit.ScaleFor(11, 8)) { new SortingGroup { Layer = Layers.Dialogs, Order = -1 } };
        var timeline = new Sequence().Of(show);
        for (var i = 0; i < Fireworks.Count; i++) AddFirework(i, Fireworks[i].Time, Fireworks[i].At, Color.Hex(Fireworks[i].Color));
        AddFriend(HodgeLook.BuildCheering(), new(2.05f, -4.6f), 0.78f, 0);
        AddFriend(FennickLook.BuildCheering(), new(-2.05f, -4.6f), 0.82f, 0.12f);
        AddFriend(MirelleLook.BuildDancing(), new(0, -5.1f), 0.95f, 0.24f);

        var words = new Text(Localization.Get(Term.Hooray)) { Size = 15, Style = Inks.Outlined("#FFE27A", "#A8300F") };
        var title = new TextWave(words, new Curve(new(0, 0, Out: 3), new(0.5f, 0.75f), new(1, 0, In: -3))) { CurveScale = 0.6f, Delay = 0.05f, EaseOverShoot = 2 };
        show.Add(new SceneObject("Title", at: new(0, 1.6f)) { words, title });
        words.Enabled = false;
        timeline.CallAt(TitleSeconds, () =>
        {
            words.Enabled = true;
            title.Animate();
        });
        return show.Enter();

        void AddFirework(int number, float time, Vector2 at, Color color)
        {
            if (number < 2)
            {
                var rocket = new SceneObject("Rocket", at: new(at.X * 0.6f, -8), active: false) { new Particles(Ascent) };
                show.Add(rocket);
                timeline.CallAt(time - FlightSeconds, () => rocket.Active = true).Insert(time - FlightSeconds, rocket.LocalMoveTo(at, FlightSeconds).Ease(Ease.OutQuad));
            }
            var burst = new SceneObject("Firework", at: at, active: false)
            {
                new SceneObject { new Particles(Debris.Light with { Size = 5, Life = 0.35f }) { Color = color } },
                new SceneObject { new Particles(Sparks) { Color = color } },
                new SceneObject { new Particles(Glitter) { Color = color } },
            };
            show.Add(burst);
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
