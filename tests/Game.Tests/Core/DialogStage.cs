using Lumo.Game.Core.Lists;

namespace Lumo.Game.Tests.Core;

/// <summary>A scene with one button and one list, and dialogs whose buttons lie over the scene's.</summary>
public abstract class DialogStage : WorldTest
{
    protected DialogStage() : base(new WorldOptions { Log = _ => { }, Scenes = new Dictionary<string, Action> { ["scene"] = () => { } } }) => BuildScene();

    /// <summary>Names of the buttons that were pressed, in order.</summary>
    protected List<string> Pressed { get; } = [];

    protected List<string> Closed { get; } = [];
    protected VerticalScrollController ScrollList { get; private set; } = null!;

    protected void BuildScene()
    {
        _ = new SceneObject("camera") { new Camera(), new SpriteButtonListener() }.Enter();
        var sheet = new Sprite();
        _ = new SceneObject("library") { new DialogLibrary(sheet), new SceneObject("sheet") { sheet } }.Enter();
        _ = Button("scene", SpriteButtonListener.SpriteButtonTag, out _).Enter();
        ScrollList = new VerticalScrollController { ScrollArea = new Collider() };
        _ = new SceneObject("list", at: new(20, 0)) { ScrollList.ScrollArea, ScrollList }.Enter();
    }

    protected SceneObject Button(string name, string tag, out Collider collider) =>
        new(name, tag: tag) { (collider = new Collider(1, 1)), new EventBasedSpriteButton(() => Pressed.Add(name)) };

    /// <summary>A dialog of 4 x 4 units with a button in its middle.</summary>
    protected Template Dialog(string name, float leavesFor = 0) => new(name, () =>
    {
        var button = Button(name, SpriteButtonListener.SpriteButtonDialogTag, out var collider);
        return new SceneObject(name)
        {
            new Probe(Closed, leavesFor) { Colliders = [collider], TouchBounds = new TouchBounds(new Vector2(4, 4)) },
            button,
        };
    });

    protected void PressEscape()
    {
        World.Input.Press(Key.Escape);
        Step();
    }

    protected sealed class Probe(List<string> closed, float leavesFor) : SimpleDialog
    {
        public Action? WhenClosed { get; set; }

        public bool FailsToLeave { get; set; }

        public override Sequence? PlayDialogOutAnimation()
        {
            if (FailsToLeave) throw new InvalidOperationException();
            if (leavesFor == 0) return base.PlayDialogOutAnimation();
            DisableColliders();
            var dialog = Object;
            return new Sequence().Append(dialog.MoveXTo(20, leavesFor)).Call(() => dialog.Active = false);
        }

        public override void OnDialogClosed()
        {
            closed.Add(Object.Name);
            base.OnDialogClosed();
            WhenClosed?.Invoke();
        }
    }
}
