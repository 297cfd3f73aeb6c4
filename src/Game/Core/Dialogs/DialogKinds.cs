namespace Lumo.Game.Core.Dialogs;

/// <summary>Fills the screen: only its own buttons close it, and the map's animations wait for it.</summary>
public abstract class FullscreenDialog : SimpleDialog
{
    public override bool CanHandleBackButton() => false;
    public override bool CanCloseOnBlackPanelTouch() => false;
    public override bool CanBlockFocusAnimations() => true;
}

/// <summary>Does something once it has closed. If that fails, it has closed all the same.</summary>
public class DefaultDialog : SimpleDialog
{
    public Action? OnDialogClosedAction { get; set; }

    /// <summary>Closes, and does this in place of what it would have done.</summary>
    public void CloseAndThen(Action next)
    {
        OnDialogClosedAction = next;
        Close();
    }

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        if (OnDialogClosedAction != null) World.Current.Guard(OnDialogClosedAction, Object);
    }
}

/// <summary>Closed by its own buttons only.</summary>
public class CloseBlockedDialog : DefaultDialog
{
    public override bool CanHandleBackButton() => false;
    public override bool CanCloseOnBlackPanelTouch() => false;
}

/// <summary>Does something when it closes, before the map goes on.</summary>
public abstract class OnCloseCallbackDialog : SimpleDialog
{
    private Action? _onDialogClosed;

    public void SetOnDialogClosedCallback(Action? action) => _onDialogClosed = action;

    public override void OnDialogClosed()
    {
        _onDialogClosed?.Invoke();
        base.OnDialogClosed();
    }
}

/// <summary>A title, a message, and something to do when it has been read.</summary>
public class GenericMessageDialog : SimpleDialog
{
    public Text? Title { get; set; }
    public Text? Message { get; set; }
    public Action? ActionToPerformOnClose { get; set; }

    public override void OnDialogClosed() => ActionToPerformOnClose?.Invoke();
}

/// <summary>Takes the place of the dialog that it tells the outcome of.</summary>
public class ResultDialog : SimpleDialog
{
    public SceneObject? MainDialog { get; set; }

    public override void PlayDialogInAnimation()
    {
        if (MainDialog != null) MainDialog.Active = false;
        Object.Active = true;
        base.PlayDialogInAnimation();
    }
}
