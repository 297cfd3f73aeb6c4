using Lumo.Game.Core.Lists;
using Lumo.Game.Loading;

namespace Lumo.Game.Map;

/// <summary>Turns the pages of the map with the player's finger. All of it is counted in frames.</summary>
public sealed class SwipeManager(ContainerManager container) : Component, ISwipeManager, IUpdated
{
    /// <summary>World units that the finger goes sideways before the pages follow.</summary>
    private const float DragTreashold = 0.3f;

    /// <summary>Beyond the last page they follow less and less, up to so far.</summary>
    private const float StretchFactor = 0.2f, StretchOffset = 3;

    /// <summary>A flick faster than this turns the page, however short it was. A mouse is slower than a thumb.</summary>
    private const float FlickSpeed = 0.08f;

    /// <summary>Parts of the screen's height at its top and bottom that belong to the panels.</summary>
    private const float TopPanel = 0.09f, BottomPanel = 0.1f;

    private readonly float[] _diffs = new float[2];
    private bool _scrollEnabled = true, _touchStarted, _isDragging;
    private float _dragStart, _drag, _previousDrag, _final;

    /// <summary>Switching it off during a drag puts the pages back to where they were.</summary>
    public void EnableScroll(bool enabled)
    {
        _scrollEnabled = enabled;
        _touchStarted = false;
        if (!_isDragging) return;
        _isDragging = false;
        container.SlideToPosition(container.CurrentSlideNo);
    }

    public void Update()
    {
        if (!_scrollEnabled) return;
        if (World.Current.Input.Touch is { } touch) Follow(touch.Phase, Camera.Main!.ToWorld(touch.Position));
        if (_isDragging) UpdateScroll();
    }

    private void Follow(TouchPhase phase, Vector2 point)
    {
        // a dialog that opens during a drag takes the touch over
        if (_touchStarted && IsCovered) EnableScroll(true);
        switch (phase)
        {
            case TouchPhase.Began:
                (_touchStarted, _dragStart) = (!IsCovered && IsValidTouch(point.Y), point.X);
                break;
            case TouchPhase.Moved when _touchStarted:
                TouchMoved(point.X);
                break;
            case TouchPhase.Ended or TouchPhase.Cancelled when _touchStarted:
                TouchEnded();
                break;
        }
    }

    private static bool IsCovered => DialogManager.Instance.AreThereActiveDialogs || LoadingScreenDisplayer.Instance is { IsLoadingBeingDiplayed: true };

    private static bool IsValidTouch(float y) =>
        y > CameraHelper.Height * (BottomPanel - 0.5f) && y < CameraHelper.Height * (0.5f - TopPanel);

    private void TouchMoved(float x)
    {
        if (!_isDragging)
        {
            if (MathF.Abs(x - _dragStart) <= DragTreashold) return;
            _isDragging = true;
            container.KillTweens();
            SpriteButtonListener.Instance?.InvalidateTouch();
            VerticalScrollController.InvalidateScrolls();
            _previousDrag = x;
            _final = -container.Place * CameraHelper.Width;
            Array.Clear(_diffs);
        }
        _drag = x;
    }

    private void TouchEnded()
    {
        _touchStarted = false;
        if (!_isDragging) return;
        _isDragging = false;
        var speed = (_diffs[0] + _diffs[1]) / 2 * 0.6f;
        if (MathF.Abs(speed) > FlickSpeed) container.SlideToNext(speed);
        else container.SlideToNearest();
    }

    private void UpdateScroll()
    {
        var diff = Math.Clamp(_drag - _previousDrag, -3, 3);
        _previousDrag = _drag;
        (_diffs[1], _diffs[0]) = (_diffs[0], diff);
        var end = ContainerManager.LastSlide * CameraHelper.Width;
        var overshoot = diff > 0 ? _final - end : -end - _final;
        if (overshoot >= 0) diff *= Math.Clamp((StretchOffset - overshoot) * StretchFactor, 0, 1);
        _final += diff;
        // half the way in each frame takes the trembling out of the finger
        var x = -container.Place * CameraHelper.Width;
        container.MoveTo(x + (_final - x) * 0.5f);
    }
}
