namespace Lumo.Game.Core.Dialogs;

/// <summary>A short remark that rises over everything and goes by itself.</summary>
public sealed class TipsPanel : Component
{
    private const float Width = 6.4f;

    private readonly Text _tips = Kit.Words(Inks.Light, 4, Width - 1);

    public static TipsPanel Create(string tip)
    {
        var panel = new TipsPanel();
        panel.SetText(tip);
        _ = new SceneObject("TipsPanel", z: -6, scale: Kit.ScaleFor(11, 8))
        {
            new SortingGroup { Layer = Layers.LoadingScreen },
            panel,
            Kit.Stretched(Art.Ui.Strip, default, new(Width + 1.4f, 0.95f)),
            new SceneObject { panel._tips },
        }.Enter();
        return panel;
    }

    public void SetText(string tip) => _tips.Words = tip;

    public void SetDestroy() => Object.Destroy();

    protected override void OnStart()
    {
        var step = CameraHelper.Height / 8;
        new Sequence()
            .Append(Object.LocalMoveBy(new(0, 2 * step), 1))
            .Append(Object.LocalMoveBy(new(0, step), 1))
            .Interval(0.5f)
            .Call(SetDestroy)
            .Of(Object);
    }
}
