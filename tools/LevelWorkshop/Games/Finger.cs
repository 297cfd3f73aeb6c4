using Lumo.Game.Map;

namespace Lumo.LevelWorkshop.Games;

/// <summary>Touches the bound world as a player does.</summary>
public sealed class Finger(World world)
{
    private const int FramesOfTap = 2;

    private int _lastPress;

    /// <summary>Presses the green button if there is one, but not sixty times a second.</summary>
    public void PressOn()
    {
        if (world.Clock.Frame - _lastPress < World.StepsPerSecond / 2) return;
        var above = DialogManager.Instance.GetActiveDialog()?.Object ?? world.Objects.Find<MapTutorial>()?.Object;
        if (above?.CollectBelow<PushButton>().Find(static button => button.Look == ButtonLook.Mint && button.Get<Collider>() is { Working: true }) is not { } found) return;
        _lastPress = world.Clock.Frame;
        Tap(found.Object.Position);
    }

    public void TapLevelButton() => Tap(MapManager.Instance!.Page.LevelButton.Object.Position);

    public void Tap(Vector3 place)
    {
        var view = Camera.Main!.ToView(new Vector2(place.X, place.Y)) * world.Screen.Size;
        world.Input.Press(view);
        for (var frame = 0; frame < FramesOfTap; frame++) world.Step();
        world.Input.Release(view);
        world.Step();
    }
}
