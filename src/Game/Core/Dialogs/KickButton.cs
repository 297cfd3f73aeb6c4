namespace Lumo.Game.Core.Dialogs;

/// <summary>
/// A small button that pops up beside a row of a list and points at it. A touch anywhere else hides it. The objects
/// that take its touches bear its name.
/// </summary>
/// <param name="up">Its look above the row.</param>
/// <param name="down">Its look below the row.</param>
public sealed class KickButton(SceneObject up, SceneObject down) : Component, IUpdated
{
    public const string Name = "KickButton";

    public bool IsActive => Object.Active;

    public void Show(bool isUp)
    {
        Object.Active = true;
        up.Active = isUp;
        down.Active = !isUp;
    }

    public void Hide() => Object.Active = false;

    public void Update()
    {
        if (World.Current.Input.Touch is not { Phase: TouchPhase.Began } touch || Camera.Main is not { } camera) return;
        if (Collider.At(camera.ToWorld(touch.Position))?.Object.Name != Name) Hide();
    }

    protected override void OnWake() => Hide();
}
