using Lumo.Game.Core.Lists;

namespace Lumo.Game.Core.Buttons;

/// <summary>A button with a picture that gives way under the finger and springs back.</summary>
public abstract class SpriteButton : BaseButton
{
    /// <summary>However short a tap is, the player sees that the button has felt it.</summary>
    private const float ShortestPress = 0.08f;

    private const float GiveSeconds = 0.05f, SpringSeconds = 0.22f;

    private static readonly Color Off = new(0.5f, 0.5f, 0.5f);

    private List<Sprite> _sprites = [];
    private Tween? _motion;
    private bool _isPressed;
    private float _pressedAt;

    /// <summary>Its size under the finger, where 1 is that at rest.</summary>
    protected virtual float PressedSize => 1.2f;

    protected override void OnWake() => _sprites = Get<Sprite>() is { } own ? [own] : Object.CollectBelow<Sprite>();

    public override void ButtonDown()
    {
        if (!CanBeClicked) return;
        PerformActionOnDown();
        (_isPressed, _pressedAt) = (true, Time.Seconds);
        ShowPressed(true);
        _motion?.Kill();
        _motion = SizeTo(PressedSize, GiveSeconds).Of(this);
    }

    public override void ButtonUp(bool validClick)
    {
        if (_isPressed) SpringBack();
        base.ButtonUp(validClick);
    }

    public void DisableButton(bool changeColor = true)
    {
        CanBeClicked = false;
        if (changeColor) ShowClickable(false);
    }

    /// <param name="when">What it takes; without that it is disabled.</param>
    public void EnableButton(bool when = true) => ShowClickable(CanBeClicked = when);

    protected virtual void PerformActionOnDown() { }

    /// <summary>For buttons that have another face under the finger.</summary>
    protected virtual void ShowPressed(bool pressed) { }

    protected virtual void ShowClickable(bool clickable)
    {
        foreach (var sprite in _sprites) sprite.Color = clickable ? Color.White : Off;
    }

    private void SpringBack()
    {
        _isPressed = false;
        _motion?.Kill();
        var held = MathF.Max(0, ShortestPress - (Time.Seconds - _pressedAt));
        _motion = new Sequence().Of(this)
            .Append(SizeTo(PressedSize, held))
            .Call(() => ShowPressed(false))
            .Append(SizeTo(1, SpringSeconds).Ease(Ease.OutBack, 3.5f));
    }

    private Tween SizeTo(float size, float seconds) => Tweens.Number(() => Object.Pose.Scale.X, now => Object.Pose = Pose.Sized(now), size, seconds);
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
        if (CanBeClicked) VerticalScrollController.InvalidateScrolls();
    }

    public override void ButtonUp(bool validClick)
    {
        base.ButtonUp(validClick);
        VerticalScrollController.InvalidateScrolls();
    }

    protected override void PerformAction()
    {
        AudioManager.Play(AudioTag.UiClick, PlayMode.Multiple);
        onClick();
    }

    protected override float PressedSize => 0.94f;
}
