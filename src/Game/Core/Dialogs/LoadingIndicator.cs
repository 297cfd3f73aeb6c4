namespace Lumo.Game.Core.Dialogs;

/// <summary>Turns as long as something is on its way.</summary>
public sealed class LoadingIndicator : Component
{
    private const int Steps = 12;

    public static SceneObject Build() =>
        new("LoadingIndicator", scale: Kit.PictureScale, active: false) { new LoadingIndicator(), new Sprite(Art.Ui.Spinner) { Color = Inks.Soft.Ink } };

    protected override void OnEnabled() => Run(Turn());

    private IEnumerator<Wait> Turn()
    {
        while (true)
        {
            yield return Wait.Seconds(0.08f);
            Object.LocalAngle -= 360f / Steps;
        }
    }
}
