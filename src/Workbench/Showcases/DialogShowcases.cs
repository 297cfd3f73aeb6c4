using Lumo.Game.Core.Net;

namespace Lumo.Workbench;

/// <summary>Dialogs over a piece of the map, to be looked at and tried.</summary>
internal static class DialogShowcases
{
    [Showcase("NoConnectionDialog")]
    private static void NoConnection() => Open(NoConnectionDialog.Show);

    [Showcase("UpdateNotice")]
    private static void Update() => ShowUpdate("https://example.com");

    [Showcase("UpdateNoticeWithoutStore")]
    private static void UpdateWithoutStore() => ShowUpdate("");

    private static void ShowUpdate(string store)
    {
        ServiceAddresses.Current = new() { Store = store };
        BuildScene();
        HalyardNativeTools.Instance.ShowForceUpdateMessage();
    }

    /// <summary>All pieces side by side.</summary>
    [Showcase("DialogKit")]
    private static void Pieces() => Open(static () => DialogManager.Instance.ShowDialog(new Template("Pieces", () =>
    {
        var dialog = new GenericMessageDialog();
        var pressed = PushButton.Build(Term.Play, ButtonLook.Mint, new(0, 3.25f), 1.85f, () => { }, fontSize: 5);
        var disabled = PushButton.Build(Term.Play, ButtonLook.Mint, new(2.02f, 3.25f), 1.85f, () => { }, fontSize: 5);
        pressed.Get<PushButton>()!.ButtonDown();
        disabled.Get<PushButton>()!.DisableButton();
        return Kit.Dialog(dialog, new Text("Level 128"), new(Kit.PanelWidth, 10.2f),
            PushButton.Build(Term.Play, ButtonLook.Mint, new(-2.02f, 3.25f), 1.85f, () => { }, fontSize: 5),
            pressed,
            disabled,
            PushButton.Build(Term.TryAgain, ButtonLook.Red, new(-1.44f, 1.7f), 2.6f, () => { }, fontSize: 5),
            PushButton.Build(Term.Buy, ButtonLook.Gold, new(1.44f, 1.7f), 2.6f, () => { }, fontSize: 5),
            PushButton.Build(Term.Continue, ButtonLook.Violet, new(0, 0.15f), 4.9f, () => { }),
            Kit.Label(Term.ChooseBoosters, new(0, -1.1f), Inks.Dark, 4.7f, 5.6f),
            Tiles(TileState.On, Art.Ui.Rocket, -1.95f),
            Tiles(TileState.Off, Art.Ui.Bomb, 0),
            Tiles(TileState.Locked, Art.Ui.DiscoBall, 1.95f),
            Kit.Label(Term.NextLife, new(-1.6f, -4.2f), Inks.Soft, 2.9f, 2.2f),
            Switch.Build(new(0.5f, -4.2f), true, _ => { }),
            Switch.Build(new(2, -4.2f), false, _ => { }));
    })));

    /// <summary>Things to try out. What comes of them can be shown in the title.</summary>
    internal static void ShowButtons(Text title, params IReadOnlyList<(string Name, Action Act)> buttons)
    {
        const float pitch = 1.25f;
        BuildScene();
        DialogManager.Instance.ShowDialog(new Template("Buttons", () =>
        {
            var height = buttons.Count * pitch + 2.2f;
            var pushes = buttons.Select((one, i) => PushButton.Build("", ButtonLook.Mint, new(0, height / 2 - 1.9f - pitch * i), 4.9f, one.Act)).ToArray();
            foreach (var (push, (name, _)) in pushes.Zip(buttons)) push.Get<PushButton>()!.Caption.Words = name;
            return Kit.Dialog(new GenericMessageDialog(), title, new(Kit.PanelWidth, height), pushes);
        }));
    }

    private static SceneObject Tiles(TileState state, Picture icon, float x)
    {
        var tile = Tile.Build(icon, new(x, -2.5f), () => { });
        tile.Get<Tile>()!.Count = "3";
        tile.Get<Tile>()!.State = state;
        return tile;
    }

    internal static void Open(Action show)
    {
        BuildScene();
        show();
    }

    /// <summary>A place for dialogs to open.</summary>
    internal static void BuildScene()
    {
        new SceneObject("Camera") { new Camera { HalfHeight = 8.65f }, new SpriteButtonListener() }.Enter();
        var map = new Sprite(Art.NewMapAssets.NewMap001);
        new SceneObject("Map") { new ViewFiller(map), map }.Enter();
        DialogLibrary.Build().Enter();
    }
}
