namespace Lumo.Game.Core.Buttons;

/// <summary>Something that a touch can press. It needs a collider with a button's tag on the same object.</summary>
public abstract class BaseButton : Component
{
    public bool CanBeClicked { get; set; } = true;

    /// <summary>Says why, to a player who clicks it while it can't be clicked.</summary>
    public Action? Refuse { get; set; }

    /// <param name="validClick">The touch ended on it and was not taken for a drag.</param>
    public virtual void ButtonUp(bool validClick)
    {
        if (!validClick) return;
        if (CanBeClicked) PerformAction();
        else Refuse?.Invoke();
    }

    public virtual void ButtonDown() { }

    protected abstract void PerformAction();
}

/// <summary>Acts without any look of its own.</summary>
public sealed class EventBasedButton(Action onClick) : BaseButton
{
    protected override void PerformAction() => onClick();
}

/// <summary>Acts as soon as it is touched.</summary>
public sealed class EventBasedTouch(Action onClick) : BaseButton
{
    public override void ButtonDown()
    {
        if (CanBeClicked) PerformAction();
    }

    public override void ButtonUp(bool validClick) { }

    protected override void PerformAction() => onClick();
}
