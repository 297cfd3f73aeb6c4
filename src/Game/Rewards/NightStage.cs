using Lumo.Game.Data;

namespace Lumo.Game.Rewards;

/// <summary>The place of the level on a festive night. It covers the whole view behind a dialog, with slow rays around a middle.</summary>
public sealed class NightStage : Component, IUpdated
{
    private const float FadeSeconds = 0.35f, TurnSeconds = 60, Glow = 0.6f;

    /// <summary>Lanterns far away, out of focus: place and size.</summary>
    private static readonly IReadOnlyList<Vector3> Lights =
    [
        new(-3.4f, 6.1f, 0.9f), new(-1.9f, 5.7f, 0.7f), new(1.7f, 6.5f, 0.6f), new(3.5f, 5.2f, 0.8f), new(-3.7f, 1.9f, 0.6f), new(3.8f, 1.6f, 0.5f),
        new(-3.2f, -5.6f, 0.8f), new(-0.6f, -6.3f, 0.7f), new(2.2f, -5.5f, 1), new(3.6f, -6.8f, 0.6f),
    ];

    private readonly Effect _glow = new(Effects.Gradient) { ["_ratio"] = 1.15f, ["_x"] = 0.5f };
    private readonly Sprite _place;
    private readonly SceneObject _sheet, _rays, _innerRays;
    private readonly Vector2 _middle;
    private Vector2 _view;

    private NightStage(Vector2 middle, int episode)
    {
        _middle = middle;
        _place = new Sprite(Episodes.GameplayBackground(episode)) { Color = Color.Hex("#6A58B8") };
        _glow.SetColor("_colorA", Color.Hex("#7A369E"));
        _glow.SetColor("_colorB", Color.Hex("#1C1156"));
        _sheet = new SceneObject("Night") { new Sprite(Picture.White) { Effect = _glow } };
        _rays = Rays(middle, "#E070D0", 0.3f, 2.9f);
        _innerRays = Rays(middle, "#FFB870", 0.24f, 2);
    }

    /// <param name="middle">Of the rays, in the units of the dialog.</param>
    /// <param name="episode">Whose place it is; that of the player's next level when nothing is said.</param>
    public static SceneObject Build(Vector2 middle, int? episode = null)
    {
        var stage = new NightStage(middle, episode ?? Episodes.OfLevel(LevelHelper.Instance.NextLevel));
        World.Current.Drawing.Expect(stage._place.Picture!);
        var made = new SceneObject("Stage") { stage, new SceneObject("Place") { stage._place }, stage._sheet, stage._rays, stage._innerRays };
        foreach (var light in Lights) made.Add(Lantern(new(light.X, light.Y), light.Z));
        return made;
    }

    public void Update()
    {
        // it lies in a dialog that is fitted to the screen in its own way
        var view = new Vector2(CameraHelper.Width, CameraHelper.Height) / Object.Scale.X;
        if (view == _view) return;
        _view = view;
        var picture = _place.Picture!.Size;
        _place.Object.LocalScale = new Vector3(1.05f * MathF.Max(view.X / picture.X, view.Y / picture.Y));
        _sheet.LocalScale = new(view * 1.1f, 1);
        _sheet.Position = _place.Object.Position = default;
        (_glow["_scaleX"], _glow["_scaleY"]) = (view.X, view.Y);
        _glow["_y"] = 0.5f + _middle.Y / view.Y;
    }

    protected override void OnStart()
    {
        Update();
        Tweens.Number(0, Glow, FadeSeconds, alpha => _glow["_alpha"] = alpha).Of(this);
        // all lights come with the night: alone they would dazzle
        foreach (var picture in Object.CollectBelow<Sprite>())
        {
            if (picture.Effect == _glow) continue;
            var alpha = picture.Alpha;
            picture.Alpha = 0;
            picture.FadeTo(alpha, FadeSeconds);
        }
        _rays.TurnBy(-360, TurnSeconds).Ease(Ease.Linear).Loop(repeat: Repeat.Onwards);
        _innerRays.TurnBy(360, TurnSeconds * 1.4f).Ease(Ease.Linear).Loop(repeat: Repeat.Onwards);
    }

    private static SceneObject Rays(Vector2 middle, string color, float alpha, float size) =>
        new("Rays", at: middle, scale: size * Kit.PictureScale) { new Sprite(Art.Ui.SunRays) { Color = Color.Hex(color).WithAlpha(alpha), Glows = true } };

    private static SceneObject Lantern(Vector2 at, float size) => new("Lantern", at: at, scale: size)
    {
        new Sprite(Art.Effects.Glow) { Color = Color.Hex("#FFA94A").WithAlpha(0.55f), Glows = true },
        new SceneObject("Core", scale: 0.5f) { new Sprite(Art.Effects.Glow) { Color = Color.Hex("#FFF3CF") } },
    };
}
