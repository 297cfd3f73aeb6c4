namespace Lumo.Game.Core.Dialogs;

/// <summary>A dialog that pops up in the middle of the screen and takes touches once it stands still.</summary>
public abstract class SimpleDialog : Dialog
{
    /// <summary>Slows the pop-in down.</summary>
    private const float Pace = 1.5f;

    private Sequence? _inAnimation;
    private float _scale;

    /// <summary>Its buttons, switched off while it moves or is hidden; all that it has when nothing else is said.</summary>
    public IReadOnlyList<Collider> Colliders { get; set; } = [];

    /// <summary>Called when it stands and its buttons work: the place to start lists, timers and text fields.</summary>
    protected virtual void PlayedIn() { }

    public override void DialogCreated()
    {
        FrameCreated = Time.Frame;
        if (Colliders.Count == 0) Colliders = Object.CollectBelow<Collider>();
        DisableColliders();
        PutMiddle();
    }

    /// <summary>In the middle of what no banner covers.</summary>
    public void PutMiddle() => Object.Position = new(0, (CameraHelper.IsIpad ? IPadOffsetY : OffsetY) - CameraHelper.Banner / 2, -2);

    public override void PlayDialogInAnimation()
    {
        Object.Active = true;
        PutMiddle();
        _scale = Object.LocalScale.X;
        Object.Add(new Entrance());
        _inAnimation = new Sequence()
            .Append(Object.ScaleTo(_scale + 0.02f, 0.08f * Pace))
            .Append(Object.ScaleTo(_scale - 0.01f, 0.06f * Pace))
            .Append(Object.ScaleTo(_scale, 0.04f * Pace))
            .Call(EnableColliders)
            .Call(PlayedIn)
            .Of(Object);
    }

    public override Sequence? PlayDialogOutAnimation()
    {
        PlayDialogOutFast();
        return null;
    }

    public override void PlayDialogOutFast()
    {
        if (Object.ActiveInScene && FrameCreated != Time.Frame && Get<Arrival>() != null) Farewell();
        if (_inAnimation is { Ended: false })
        {
            _inAnimation.Kill();
            // it comes back at its own size, not at one on the way
            Object.LocalScale = new(_scale);
        }
        DisableColliders();
        Object.Active = false;
    }

    public override void SetDialogBounds()
    {
        if (TouchBounds == null) return;
        var (place, scale) = (Object.Position, Object.LocalScale);
        var size = TouchBounds.Size * new System.Numerics.Vector2(scale.X, scale.Y);
        DialogBounds = new Area(
            place.X + TouchBounds.Offset.X - size.X / 2, place.Y + TouchBounds.Offset.Y - size.Y / 2, size.X, size.Y);
    }

    /// <summary>Lets the buttons answer; not those of a dialog that leaves or is covered while it still moves in.</summary>
    public void EnableColliders() => SetColliders(DialogManager.Instance.GetActiveDialog() == this);

    public void DisableColliders() => SetColliders(false);

    /// <summary>It is gone at once, for the game; what the player sees shrinks away behind whatever comes next.</summary>
    private void Farewell()
    {
        const float seconds = 0.1f;
        if (Afterimage.Leave(Object, Layers.Dialogs, z: -1.9f) is not { } image) return;
        // another try at a level begins at once, in a scene of its own
        image.Object.KeepAcrossScenes();
        image.Object.ScaleTo(image.Object.LocalScale * 0.7f, seconds).Ease(Ease.InQuad);
        image.FadeTo(0, seconds).Ease(Ease.InQuad).OnDone(image.Object.Destroy);
    }

    private void SetColliders(bool enabled)
    {
        foreach (var collider in Colliders)
            if (collider != null)
                collider.Enabled = enabled;
    }

    /// <summary>Lets the pieces in once the caller has filled the dialog, and before anybody sees it.</summary>
    private sealed class Entrance : Component
    {
        protected override void OnStart()
        {
            Arrival.PlayAll(Object);
            Destroy();
        }
    }
}
