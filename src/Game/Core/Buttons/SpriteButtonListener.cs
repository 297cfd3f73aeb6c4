namespace Lumo.Game.Core.Buttons;

/// <summary>
/// Turns the player's touch into presses of buttons, once a frame after everything else has moved. While a dialog is up
/// only buttons tagged for dialogs answer, and a tap beside the dialog closes it. The back key closes the dialog too,
/// or leaves the game. Sits on the scene's camera.
/// </summary>
public sealed class SpriteButtonListener : Component, ILateUpdated
{
    public const string SpriteButtonTag = "SpriteButton";
    public const string SpriteButtonDialogTag = "DialogSpriteButton";

    /// <summary>How soon, in frames, and how near a second click makes a double one.</summary>
    private const int DoubleClickFrames = World.StepsPerSecond * 3 / 10;
    private const float DoubleClickDistance = 0.5f;

    private static readonly WorldValue<SpriteButtonListener?> _instance = new();

    private Camera _theCamera = null!;
    private BaseButton? _pressed;
    private bool _isDown, _touchInvalidated, _areThereActiveDialogs;
    private Vector2 _firstTouchPosition;
    private (int Frame, Dialog? Dialog) _lastClick = (-DoubleClickFrames, null);

    public static SpriteButtonListener? Instance => _instance.Value.OrNull();

    /// <summary>Off while animations of the map, rewards or ads run.</summary>
    public bool EnableClicks { get; set; } = true;

    /// <summary>True while a notice of the system covers the screen.</summary>
    public bool ScreenLockedByNative { get; set; }

    /// <summary>Where the last touch ended, in the world.</summary>
    public Vector2 LastTouchUpPosition { get; private set; }

    /// <summary>
    /// The touch is the second half of a double click whose first has opened or closed a dialog: it would close that again,
    /// or press what lay below.
    /// </summary>
    public bool IsMeantForWhatWasThere { get; private set; }

    protected override void OnWake()
    {
        _instance.Value = this;
        _theCamera = Get<Camera>() ?? throw new InvalidOperationException("The listener belongs on a camera.");
    }

    /// <summary>For lists: the touch has become a drag, so its release must press nothing.</summary>
    public void InvalidateTouch()
    {
        if (_pressed != null) _touchInvalidated = true;
    }

    public void LateUpdate()
    {
        if (!EnableClicks || ScreenLockedByNative || InputRules.All.Any(static rule => rule.BlocksAll)) return;
        var input = World.Current.Input;
        if (input.Pressed(Key.Escape)) BackButtonClicked();
        else if (input.Touch is { } touch) Follow(touch.Phase, _theCamera.ToWorld(touch.Position));
    }

    private void Follow(TouchPhase phase, Vector2 point)
    {
        switch (phase)
        {
            case TouchPhase.Began: Press(point); break;
            case TouchPhase.Moved: Move(point); break;
            case TouchPhase.Ended: Release(point); break;
            case TouchPhase.Cancelled: LetGo(); break;
        }
    }

    private void Press(Vector2 point)
    {
        // the release of the touch before can have gone unseen, while clicks were off for instance
        LetGo();
        IsMeantForWhatWasThere = Time.Frame - _lastClick.Frame < DoubleClickFrames
            && Vector2.Distance(point, LastTouchUpPosition) < DoubleClickDistance
            // a dialog that is gone would equal none
            && !ReferenceEquals(DialogManager.Instance.GetActiveDialog(), _lastClick.Dialog);
        if (IsMeantForWhatWasThere) return;
        _isDown = true;
        _areThereActiveDialogs = DialogManager.Instance.AreThereActiveDialogs;
        _firstTouchPosition = point;
        var onlyDialogs = _areThereActiveDialogs || InputRules.All.Any(static rule => rule.LeavesDialogButtons);
        // a field behind a dialog has taken the keys with this touch
        if (onlyDialogs && TextField.Current is { } field && field.Object.Tag != SpriteButtonDialogTag) field.Leave();
        if (Collider.At(point)?.Object is not { } hit || hit.Tag != (onlyDialogs ? SpriteButtonDialogTag : SpriteButtonTag)) return;
        _pressed = hit.Get<BaseButton>();
        if (_pressed != null) _pressed.ButtonDown();
    }

    /// <summary>Nothing is pressed any more, and nothing was meant.</summary>
    private void LetGo()
    {
        if (_pressed != null) _pressed.ButtonUp(false);
        _pressed = null;
        _touchInvalidated = _isDown = IsMeantForWhatWasThere = false;
    }

    private void Move(Vector2 point)
    {
        if (_pressed != null && !IsOver(_pressed, point)) _pressed.ButtonUp(false);
    }

    private void Release(Vector2 point)
    {
        LastTouchUpPosition = point;
        IsMeantForWhatWasThere = false;
        if (!_isDown) return;
        _isDown = false;
        var (pressed, valid) = (_pressed, !_touchInvalidated);
        _pressed = null;
        _touchInvalidated = false;
        _lastClick = (Time.Frame, DialogManager.Instance.GetActiveDialog());
        // a dialog that this very touch has opened is not closed by it
        if (_areThereActiveDialogs && pressed == null) CloseCurrentDialogOnOuterClick(_firstTouchPosition, point);
        if (pressed != null) pressed.ButtonUp(valid && IsOver(pressed, point));
    }

    private static bool IsOver(BaseButton button, Vector2 point) => Collider.At(point)?.Object == button.Object;

    /// <summary>Closes the dialog when a touch has begun and ended outside of it.</summary>
    private static void CloseCurrentDialogOnOuterClick(Vector2 first, Vector2 last)
    {
        if (DialogManager.Instance.GetActiveDialog() is not { } dialog || !dialog.CanCloseOnBlackPanelTouch()) return;
        if (!dialog.DialogBounds.Contains(first) && !dialog.DialogBounds.Contains(last)) DialogManager.Instance.CloseCurrentDialog();
    }

    public static void BackButtonClicked()
    {
        if (InputRules.All.Any(static rule => rule.BlocksBackKey)) return;
        var dialogs = DialogManager.Instance;
        if (dialogs.GetActiveDialog() is { } dialog)
        {
            if (dialog.CanHandleBackButton()) dialog.Close();
            return;
        }
        // one that moves out has the key until it is gone
        if (dialogs.AreThereActiveDialogs) return;
        foreach (var rule in InputRules.All.ToArray())
            if (rule.TakesBackKey())
                return;
        // who is typing has had enough of that, not of the game
        if (TextField.Current is { } field) field.Leave();
        else World.Current.AskToClose();
    }
}
