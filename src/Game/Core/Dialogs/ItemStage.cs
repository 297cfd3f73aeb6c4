namespace Lumo.Game.Core.Dialogs;

/// <summary>A window in a panel where something floats in the light of slowly turning rays.</summary>
public sealed class ItemStage : Component
{
    private const float TurnSeconds = 24, PopSeconds = 0.4f, FloatSeconds = 1.3f, FloatHeight = 0.07f;

    private readonly SceneObject _rays, _thing;

    private ItemStage(SceneObject rays, SceneObject thing) => (_rays, _thing) = (rays, thing);

    /// <param name="size">Of the window.</param>
    /// <param name="thing">What floats there, seen from its middle.</param>
    public static SceneObject Build(Vector2 at, Vector2 size, SceneObject thing)
    {
        var rays = new SceneObject("Rays", scale: 0.34f * size.X * Kit.PictureScale) { new Sprite(Art.Ui.SunRays) { Color = Color.Hex("#E6C8FF").WithAlpha(0.5f) } };
        return new SceneObject("Stage", at: at)
        {
            new ItemStage(rays, thing),
            Kit.Stretched(Art.Ui.Slot, new(0, -0.07f), size + new Vector2(0.4f, 0.42f)),
            new SceneObject("Opening") { new Mask(size.X - 0.12f, size.Y - 0.12f), rays },
            new SceneObject("Light", scale: 1.15f * size.Y) { new Sprite(Art.Effects.Glow) { Color = Color.Hex("#FFE3A0").WithAlpha(0.75f), Glows = true } },
            thing,
        };
    }

    protected override void OnStart()
    {
        _rays.TurnBy(-360, TurnSeconds).Ease(Ease.Linear).Loop(repeat: Repeat.Onwards);
        var scale = _thing.LocalScale;
        _thing.LocalScale *= 0.3f;
        _thing.ScaleTo(scale, PopSeconds).Ease(Ease.OutBack, 2);
        _thing.LocalMoveBy(new(0, FloatHeight), FloatSeconds).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
    }
}
