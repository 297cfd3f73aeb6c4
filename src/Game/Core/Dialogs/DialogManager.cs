using Lumo.Game.Core.Lists;

namespace Lumo.Game.Core.Dialogs;

/// <summary>
/// The stack of dialogs. One is current; others wait under it, covered by a newer one or queued behind it, and the
/// latest of them comes back when the current one has closed. While any dialog is up, the scene behind it is dimmed,
/// its lists are held still and its buttons don't answer.
/// </summary>
public sealed class DialogManager
{
    private static readonly WorldValue<DialogManager> _instance = new(() => new DialogManager());

    /// <summary>Those that wait, the next one last.</summary>
    private readonly List<Dialog> _dialogs = [];
    private Dialog? _currentDialog;

    private DialogManager() { }

    public static DialogManager Instance => _instance.Value;

    /// <summary>True from the first dialog's opening until the last one has closed, also while one moves out.</summary>
    public bool AreThereActiveDialogs { get; private set; }

    /// <summary>The dialog that the player sees, or null.</summary>
    public Dialog? GetActiveDialog() => _currentDialog.OrNull();

    /// <summary>Opens a dialog. Callers set it up through the returned object, in the same frame.</summary>
    /// <param name="dialogPrefab">Its template; a <see cref="Dialog"/> sits on its root.</param>
    /// <param name="runBeforePlayIn">Called when it is current, before it moves in.</param>
    /// <param name="showDarkBackground">Off for those who dim the scene themselves, or cover it.</param>
    public SceneObject ShowDialog(Template dialogPrefab, bool showAfterActiveIsClosed = false, bool showLighterBackground = false,
        Action<Dialog>? runBeforePlayIn = null, bool showDarkBackground = true)
    {
        LogManager.Debug(LogTags.DialogManager, "Show Dialog:{0}", dialogPrefab.Name);
        var isQueued = showAfterActiveIsClosed && _currentDialog != null;
        // while it waits, the lists of the current dialog still belong to the player
        if (!isQueued)
        {
            VerticalScrollController.LockAllScrolls();
            VerticalScrollController.InvalidateScrolls();
        }
        if (showDarkBackground) DialogLibrary.Instance?.ShowDialogBackground(showLighterBackground);
        AreThereActiveDialogs = true;

        Dialog dialog;
        try
        {
            dialog = Create(dialogPrefab);
        }
        catch
        {
            // nobody could close a dialog that doesn't exist
            if (_currentDialog == null) LeaveScene();
            throw;
        }
        if (isQueued)
        {
            dialog.HideSelf();
            _dialogs.Add(dialog);
            return dialog.Object;
        }

        // nobody goes on typing into a page behind it
        TextField.Current?.Leave();
        Sequence? leaving = null;
        if (_currentDialog != null)
        {
            leaving = MoveOut(_currentDialog, atOnce: _currentDialog.FrameCreated == Time.Frame);
            _dialogs.Add(_currentDialog);
        }
        _currentDialog = dialog;
        Guard(dialog, () => runBeforePlayIn?.Invoke(dialog));
        if (leaving != null) dialog.HideSelf();
        // by the end of the other's way out a third dialog can have taken the place
        After(leaving, () => PlayIn(GetActiveDialog()));
        GetActiveDialog()?.SetDialogBounds();
        return dialog.Object;
    }

    /// <summary>Closes the current dialog. One that waits is only closed by force.</summary>
    public void CloseDialog(Dialog? dialog, bool isForce = false)
    {
        if (dialog != null && dialog == _currentDialog)
        {
            LogManager.Debug(LogTags.DialogManager, "Close arrived for:{0}", dialog.Object.Name);
            KillDialog(dialog);
        }
        else if (dialog != null && isForce && _dialogs.Remove(dialog)) KillDialog(dialog, true);
        else LogManager.Warning(LogTags.DialogManager, "Can not close dialog! Not latest dialog.");
    }

    public void CloseCurrentDialog()
    {
        if (_currentDialog != null) CloseDialog(_currentDialog);
    }

    /// <summary>Fits a dialog's size to the screen, as far as no banner covers it.</summary>
    public static void ScaleDialog(Dialog dialog)
    {
        var width = CameraHelper.IsIpad ? dialog.IPadReferenceWidth : dialog.ReferenceWidth;
        dialog.Object.LocalScale = new(MathF.Min(CameraHelper.FreeHeight / dialog.ReferenceHeight, CameraHelper.Width / width));
    }

    /// <summary>Drops every dialog because its scene ends. One that asks to stay does so until the scene is gone, unknown to the stack.</summary>
    public void ClearAll(bool force = false)
    {
        DestroyWaiting();
        if (_currentDialog != null && (force || _currentDialog.ShouldBeClosedOnSceneChange()))
        {
            DialogLibrary.Instance?.HideDialogBackground();
            _currentDialog.Object.Destroy();
        }
        Reset();
    }

    /// <summary>Drops what waits and keeps the current dialog.</summary>
    public void ClearStackWithoutAnimation()
    {
        DestroyWaiting();
        DialogLibrary.Instance?.HideDialogBackground();
        if (_currentDialog == null) AreThereActiveDialogs = false;
    }

    /// <summary>Forgets everything and touches nothing.</summary>
    public void Reset()
    {
        _dialogs.Clear();
        _currentDialog = null;
        AreThereActiveDialogs = false;
    }

    /// <summary>Does something as soon as a scene is there that can show dialogs.</summary>
    public void WaitDialogLibraryAndTakeAction(Action action)
    {
        if (DialogLibrary.Instance != null) action();
        else Routine.InWorld(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Until(() => DialogLibrary.Instance != null);
            action();
        }
    }

    /// <summary>Fits all dialogs to a screen that has changed.</summary>
    public void RescaleDialogs()
    {
        if (_currentDialog != null) Rescale(_currentDialog);
        foreach (var waiting in _dialogs)
            if (waiting != null)
                Rescale(waiting);

        static void Rescale(Dialog dialog)
        {
            // a dialog that moves in would go on to the old size
            dialog.Object.KillTweens(complete: true);
            dialog.Room?.Fit();
            ScaleDialog(dialog);
            (dialog as SimpleDialog)?.PutMiddle();
            dialog.SetDialogBounds();
        }
    }

    private static Dialog Create(Template template)
    {
        var dialog = template.Create().Get<Dialog>() ?? throw new InvalidOperationException($"\"{template}\" is no dialog.");
        dialog.DialogCreated();
        ScaleDialog(dialog);
        return dialog;
    }

    private void KillDialog(Dialog dialog, bool isForce = false)
    {
        var leaving = MoveOut(dialog);
        if (!isForce) _currentDialog = null;
        // the scene gets its light back while the dialog leaves
        if (_currentDialog == null && !DropDestroyed() && !dialog.IsFollowed) DialogLibrary.Instance?.HideDialogBackground();
        After(leaving, () => ShowOldDialog(dialog));
    }

    /// <summary>Finishes the closing of a dialog and brings back the latest one that waits.</summary>
    private void ShowOldDialog(Dialog dialog)
    {
        // a change of scene can have taken it while it moved out; its results belong to a scene that is gone
        if (dialog == null) return;
        // another dialog can have opened meanwhile: then the scene stays dimmed and locked for it
        if (_currentDialog == null)
        {
            if (DropDestroyed()) DialogLibrary.Instance?.HideDialogBackground();
            else LeaveScene();
        }
        Guard(dialog, dialog.OnDialogClosed);
        dialog.Object.Destroy();

        if (_currentDialog != null || !AreThereActiveDialogs || !DropDestroyed()) return;
        _currentDialog = _dialogs[^1];
        _dialogs.RemoveAt(_dialogs.Count - 1);
        _currentDialog.SetDialogBounds();
        DialogLibrary.Instance?.ShowDialogBackground();
        PlayIn(_currentDialog);
    }

    /// <summary>Gives the scene back its taps, its lists and its light.</summary>
    private void LeaveScene()
    {
        AreThereActiveDialogs = false;
        VerticalScrollController.UnlockAllScrolls();
        DialogLibrary.Instance?.HideDialogBackground();
    }

    private static void PlayIn(Dialog? dialog)
    {
        if (dialog != null) Guard(dialog, dialog.PlayDialogInAnimation);
    }

    private static Sequence? MoveOut(Dialog dialog, bool atOnce = false)
    {
        Sequence? leaving = null;
        Guard(dialog, () =>
        {
            if (atOnce) dialog.PlayDialogOutFast();
            else leaving = dialog.PlayDialogOutAnimation();
        });
        return leaving;
    }

    /// <summary>Goes on when a dialog has moved out, however that movement ends; at once when there is none.</summary>
    private static void After(Sequence? leaving, Action next)
    {
        if (leaving == null) next();
        else Routine.InScene(Steps(leaving));

        IEnumerator<Wait> Steps(Sequence movement)
        {
            yield return movement;
            next();
        }
    }

    /// <summary>Whatever one dialog does wrong, the dialogs under it must come back and the scene must not stay locked.</summary>
    private static void Guard(Dialog dialog, Action step) => World.Current.Guard(step, dialog.Object);

    /// <summary>Forgets dialogs that are gone. False when none is left that waits.</summary>
    private bool DropDestroyed()
    {
        _dialogs.RemoveAll(static waiting => waiting == null);
        return _dialogs.Count > 0;
    }

    private void DestroyWaiting()
    {
        foreach (var waiting in _dialogs)
            if (waiting != null)
                waiting.Object.Destroy();
        _dialogs.Clear();
    }
}
