namespace Lumo.Game.Core.Dialogs;

/// <summary>Turns one thing on and off, such as the music.</summary>
public sealed class Switch : SpriteButton
{
    private readonly Action<bool> _changed;
    private readonly Sprite _face = new();
    private bool _isOn;

    private Switch(bool isOn, Action<bool> changed)
    {
        _changed = changed;
        IsOn = isOn;
    }

    /// <summary>Setting it tells nobody.</summary>
    public bool IsOn
    {
        get => _isOn;
        set
        {
            _isOn = value;
            _face.Picture = value ? Art.Ui.SwitchOn : Art.Ui.SwitchOff;
        }
    }

    public static SceneObject Build(Vector2 at, bool isOn, Action<bool> changed)
    {
        var made = new Switch(isOn, changed);
        return new SceneObject("Switch", at: at, scale: Kit.PictureScale, tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            made, new Collider(2, 1.3f), made._face,
        };
    }

    protected override void PerformAction()
    {
        AudioManager.Play(AudioTag.UiClick, PlayMode.Multiple);
        IsOn = !IsOn;
        _changed(IsOn);
    }
}
