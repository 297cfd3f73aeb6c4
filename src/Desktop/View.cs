using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>A world in its part of the window.</summary>
internal sealed class View
{
    private readonly Canvas _between = new();
    private readonly Pace _pace = new();
    private Canvas _before = new(), _after = new();

    public View(World world) => World = Begin(world);

    public World World { get; private set; }

    public Fit Place { get; set; }

    /// <summary>What it has shown last.</summary>
    public Canvas Picture => _pace.Progress < 1 ? _between : _after;

    /// <summary>Shows another world from now on.</summary>
    public void Change(World world) => World = Begin(world);

    public void Pass(double seconds)
    {
        for (var steps = _pace.StepsAfter(seconds); steps > 0; steps--)
        {
            using (World.Bind()) World.Screen.Resize(Place.Width, Place.Height);
            World.Step();
            (_before, _after) = (_after, _before);
            World.Drawing.Paint(_after);
        }
        if (_pace.Progress < 1) _between.PaintBetween(_before, _after, _pace.Progress);
        World.Drawing.Pictures++;
    }

    private World Begin(World world)
    {
        world.Drawing.IsWatched = true;
        world.Input.Copied += Raylib.SetClipboardText;
        world.Step();
        world.Drawing.Paint(_after);
        world.Drawing.Paint(_before);
        return world;
    }
}
