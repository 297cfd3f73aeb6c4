namespace Lumo.Game.Core.Display;

/// <summary>Keeps a picture so large that it fills the view; what is left over is cut off.</summary>
public sealed class ViewFiller(Sprite sprite) : Component, IUpdated
{
    public void Update()
    {
        if (sprite.Picture is not { } picture) return;
        var scale = MathF.Max(CameraHelper.Width / picture.Size.X, CameraHelper.Height / picture.Size.Y) / (Object.Parent?.Scale.X ?? 1);
        Object.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnWake() => Update();
}
