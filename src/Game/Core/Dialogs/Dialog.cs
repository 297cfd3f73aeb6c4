namespace Lumo.Game.Core.Dialogs;

/// <summary>
/// What the stack of dialogs (<see cref="DialogManager"/>) asks of a dialog. The stack creates it, plays it in and out,
/// and destroys it; a dialog only ever asks to be closed.
/// </summary>
public abstract class Dialog : Component
{
    /// <summary>Set by the map's animations when this dialog holds them up: they start again when it closes.</summary>
    public bool ShoudlPlayMapAnimationsOnClose { get; set; }

    public int FrameCreated { get; protected set; }

    /// <summary>Height of its centre, in the world.</summary>
    public float OffsetY { get; set; }

    public float IPadOffsetY { get; set; }

    /// <summary>World height that it is designed for; it is scaled to the screen by it.</summary>
    public float ReferenceHeight { get; set; } = 11;

    public float ReferenceWidth { get; set; } = 8;
    public float IPadReferenceWidth { get; set; } = 10;

    public TouchBounds? TouchBounds { get; set; }

    /// <summary>For a dialog that is as high as the screen.</summary>
    internal TallDialog? Room { get; set; }

    /// <summary>The area inside which taps belong to it, in the world.</summary>
    public Area DialogBounds { get; protected set; }

    /// <summary>Called when it has closed, just before it is destroyed. Results are told here.</summary>
    public virtual void OnDialogClosed()
    {
        if (ShoudlPlayMapAnimationsOnClose) World.Current.Objects.Find<IMapAnimationFlow>()?.StartAnimationFlowOnFocusIn();
    }

    public virtual void Close() => DialogManager.Instance.CloseDialog(this);

    /// <summary>Whether the map's animations wait until it has closed.</summary>
    public virtual bool CanBlockFocusAnimations() => false;

    public abstract void PlayDialogInAnimation();

    /// <summary>Hides it. The stack waits for a returned sequence; without one it is hidden already.</summary>
    public abstract Sequence? PlayDialogOutAnimation();

    public abstract void DialogCreated();
    public abstract void SetDialogBounds();
    public void HideSelf() => Object.Active = false;
    public abstract void PlayDialogOutFast();
    public virtual bool CanHandleBackButton() => true;
    public virtual bool CanCloseOnBlackPanelTouch() => true;
    public virtual bool ShouldBeClosedOnSceneChange() => true;

    /// <summary>Another one follows when it has moved out: until then the scene stays dark.</summary>
    public virtual bool IsFollowed => false;
}

/// <summary>The animations of the map that run one after the other when the player comes back to it.</summary>
public interface IMapAnimationFlow
{
    void StartAnimationFlowOnFocusIn();
}
