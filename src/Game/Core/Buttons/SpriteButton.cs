using System.Numerics;
using Lumo.Game.Core.Audio;
using Lumo.Game.Scenes;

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
        Object.LocalScale = _restingScale * 1.2f;
    }

    public override void ButtonUp(bool validClick)
    {
        Object.LocalScale = _restingScale;
        base.ButtonUp(validClick);
    }

    public void DisableButton(bool changeColor = true) => Set(false, Off, changeColor);

    public void EnableButton() => Set(true, Color.White, true);

    protected virtual void PerformActionOnDown() { }

    private void Set(bool clickable, Color color, bool changeColor)
    {
        CanBeClicked = clickable;
        if (!changeColor) return;
        foreach (var sprite in _sprites) sprite.Color = color;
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
        if (!CanBeClicked) return;
        Object.LocalScale = new(0.94f);
        ScrollLists.InvalidateScrolls();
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
}
