namespace Lumo.Game.Core.Display;

/// <summary>Stretches a picture to the width of the screen.</summary>
/// <param name="assetWidth">Width of the picture in pixels, of which 100 make a unit.</param>
public sealed class DynamicScaler(float assetWidth) : Component, IUpdated
{
    private float _width;

    // the player can change the window at any time
    public void Update()
    {
        if (_width == CameraHelper.Width) return;
        _width = CameraHelper.Width;
        var above = Object.Parent is { } parent ? parent.Scale.X : 1;
        Object.LocalScale = new(_width * Picture.DesignPixelsPerUnit / assetWidth / above, Object.LocalScale.Y, 1);
    }
}
