using System.Numerics;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Scenes;

namespace Lumo.Game.Dialogs;

/// <summary>A festive night that covers the whole view behind a dialog, with slow rays around a middle.</summary>
public sealed class NightStage : Component, IUpdated
{
    private const float FadeSeconds = 0.35f, TurnSeconds = 60;

    private readonly Effect _glow = new(Effects.Gradient) { ["_ratio"] = 1.15f, ["_x"] = 0.5f };
    private readonly SceneObject _sheet;
    private readonly Vector2 _middle;
    private Vector2 _view;

    private NightStage(Vector2 middle)
    {
        _middle = middle;
        _glow.SetColor("_colorA", Color.Hex("#6E3296"));
        _glow.SetColor("_colorB", Color.Hex("#170E48"));
        _sheet = new SceneObject("Night") { new Sprite(Picture.White) { Effect = _glow } };
    }

    /// <param name="middle">Of the rays, in the units of the dialog.</param>
    public static SceneObject Build(Vector2 middle)
    {
        var stage = new NightStage(middle);
        return new SceneObject("Stage")
        {
            stage,
            stage._sheet,
            Rays(middle, "#E070D0", 0.26f, 2.9f),
            Rays(middle, "#FFB870", 0.2f, 2),
            new SceneObject("Lanterns") { new Particles(WinEffects.Lanterns) },
        };
    }

    public void Update()
    {
        // it lies in a dialog that is fitted to the screen in its own way
        var view = new Vector2(CameraHelper.Width, CameraHelper.Height) / Object.Scale.X;
        if (view == _view) return;
        _view = view;
        _sheet.LocalScale = new(view * 1.1f, 1);
        _sheet.Position = default;
        (_glow["_scaleX"], _glow["_scaleY"]) = (view.X, view.Y);
        _glow["_y"] = 0.5f + _middle.Y / view.Y;
    }

    protected override void OnStart()
    {
        Update();
        Tweens.Number(0, 0.94f, FadeSeconds, alpha => _glow["_alpha"] = alpha).Of(this);
        foreach (var rays in Object.Children[1..3].ToArray())
        {
            var sprite = rays.Get<Sprite>()!;
            var alpha = sprite.Alpha;
            sprite.Alpha = 0;
            sprite.FadeTo(alpha, 1);
        }
        Object.Children[1].TurnBy(-360, TurnSeconds).Ease(Ease.Linear).Loop(repeat: Repeat.Onwards);
        Object.Children[2].TurnBy(360, TurnSeconds * 1.4f).Ease(Ease.Linear).Loop(repeat: Repeat.Onwards);
    }

    private static SceneObject Rays(Vector2 middle, string color, float alpha, float size) =>
        new("Rays", at: middle, scale: size * Kit.PictureScale) { new Sprite(Art.Ui.SunRays) { Color = Color.Hex(color).WithAlpha(alpha), Glows = true } };
}
