namespace Lumo.Game.Gameplay;

/// <summary>One button of the booster bar. It shows how many there are, or a lock until the player has come far enough.</summary>
public sealed class BoosterButton : Component
{
    /// <summary>Places among the other things of the screen: on the bar, and above the dark sheet while the booster is ready.</summary>
    public const int RestingOrder = 20, ArmedOrder = 301;

    public required SortingGroup Group { get; init; }
    public required EventBasedSpriteButton Button { get; init; }
    public required Collider Collider { get; init; }
    public required Sprite Slot { get; init; }
    public required SceneObject BoosterImage { get; init; }
    public required SceneObject LockImage { get; init; }
    public required Sprite Badge { get; init; }
    public required Text BoosterAmount { get; init; }

    public bool IsLocked { get; private set; }

    /// <summary>Lifts it above a tutorial's dark sheet, where it answers although the rest of the level doesn't.</summary>
    public void Lift(bool isTutorial)
    {
        Group.Layer = isTutorial ? Layers.Tutorial : Layers.UI;
        Object.Tag = isTutorial ? SpriteButtonListener.SpriteButtonDialogTag : SpriteButtonListener.SpriteButtonTag;
        // touches find the nearest thing
        Object.LocalPosition = Object.LocalPosition with { Z = isTutorial ? -1 : 0 };
    }

    public void SetLock(bool isLocked)
    {
        IsLocked = isLocked;
        Collider.Enabled = !isLocked;
        Slot.Picture = isLocked ? Art.Ui.SlotLocked : Art.Ui.Slot;
        BoosterImage.Active = Badge.Object.Active = !isLocked;
        LockImage.Active = isLocked;
    }

    /// <summary>Where there is none, a plus offers more.</summary>
    public void ShowAmount(int amount)
    {
        Badge.Picture = amount < 1 ? Art.Ui.BadgePlus : Art.Ui.BadgeCount;
        BoosterAmount.Words = amount < 1 ? "" : amount.ToString();
    }
}
