using System.Numerics;
using Lumo.Game.Core.Audio;
using Lumo.Game.Core.Lists;

namespace Lumo.Game.Core.Buttons;

/// <summary>A button with a picture that swells under the finger.</summary>
public abstract class SpriteButton : BaseButton
{
    private static readonly Color Off = new(0.5f, 0.5f, 0.5f);

    private Vector3 _restingScale = Vector3.One;
    private List<Sprite> _sprites = [];

    protected override void OnWake()
    {
        _restingScale = Object.LocalScale;
        _sprites = Get<Sprite>() is { } own ? [own] : Object.CollectBelow<Sprite>();
    }

    public override void ButtonDown()
    {
        if (!CanBeClicked) return;
        PerformActionOnDown();
        ShowPressed(true);
    }

    public override void ButtonUp(bool validClick)
    {
        ShowPressed(false);
        base.ButtonUp(validClick);
    }

    public void DisableButton(bool changeColor = true)
    {
        CanBeClicked = false;
        if (changeColor) ShowClickable(false);
    }

    public void EnableButton()
    {
        CanBeClicked = true;
        ShowClickable(true);
    }

    protected virtual void PerformActionOnDown() { }

    protected virtual void ShowPressed(bool pressed) => Object.LocalScale = pressed ? _restingScale * 1.2f : _restingScale;

    protected virtual void ShowClickable(bool clickable)
    {
        foreach (var sprite in _sprites) sprite.Color = clickable ? Color.White : Off;
    }
}

/// <summary>The usual button: clicks and acts.</summary>
public class EventBasedSpriteButton(Action? onClick = null) : SpriteButton
{
    public Action? OnClick { get; set; } = onClick;

    /// <summary>Sounds like closing instead of clicking.</summary>
    public bool IsCloseButton { get; init; }

    protected override void PerformAction()
    {
        if (OnClick == null) return;
        AudioManager.Play(IsCloseButton ? AudioTag.UiClose : AudioTag.UiClick, PlayMode.Multiple);
        OnClick();
    }
}

/// <summary>A button in a list: the list lets go of the touch that presses it.</summary>
public sealed class NotScrollableSpriteButton(Action onClick) : SpriteButton
{
    public override void ButtonDown()
    {
        base.ButtonDown();
        if (CanBeClicked) ScrollLists.InvalidateScrolls();
    }

    public override void ButtonUp(bool validClick)
    {
        base.ButtonUp(validClick);
        ScrollLists.InvalidateScrolls();
    }

    protected override void PerformAction()
    {
        AudioManager.Play(AudioTag.UiClick, PlayMode.Multiple);
        onClick();
    }

    protected override void ShowPressed(bool pressed)
    {
        base.ShowPressed(pressed);
        if (pressed) Object.LocalScale = new(0.94f);
    }
}
