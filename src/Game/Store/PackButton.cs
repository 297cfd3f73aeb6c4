namespace Lumo.Game.Store;

/// <summary>Buys a pack for the price that stands on it.</summary>
internal static class PackButton
{
    /// <param name="pack">What it sells.</param>
    /// <param name="at">Its middle.</param>
    /// <param name="width">Of the button.</param>
    /// <param name="onClick">Buys.</param>
    public static SceneObject Build(StorePack pack, Vector2 at, float width, Action onClick)
    {
        var button = PushButton.Build("", ButtonLook.Mint, at, width, onClick);
        button.Get<PushButton>()!.Caption.Words = pack.GetPrice();
        return button;
    }
}
