using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>One button of the booster bar. It shows how many there are, or a lock until the player has come far enough.</summary>
public sealed class BoosterButton : Component
{
    /// <summary>From the middle of one to that of the next.</summary>
    private const float Pitch = 1.77f;

    private const int RestingOrder = 20, ArmedOrder = 301;

    private readonly Sprite _slot = new(Art.Ui.Slot), _badge = new(Art.Ui.BadgeCount) { Order = 3 };
    private readonly SceneObject _image, _lock = new("Lock", at: new(0, 0.08f), scale: 0.72f, active: false) { new Sprite(Art.Ui.Padlock) { Order = 2 } };

    /// <param name="kind">What it gives.</param>
    /// <param name="place">Its place in the bar, from 0.</param>
    public BoosterButton(BoosterKind kind, int place)
    {
        Kind = kind;
        _image = new SceneObject("Picture", at: new(0, 0.12f), scale: 1.22f)
        {
            new Sprite(kind.Picture) { Order = 2 },
            new SceneObject("Shadow", at: new(0, -0.46f), scale: 0.8f) { new Sprite(Art.Panel.ContactShadow) { Order = 1 } },
        };
        _ = new SceneObject("Booster " + kind.Item, at: new((place - 1.5f) * Pitch, 0), tag: SpriteButtonListener.SpriteButtonTag)
        {
            Group, this, Button, Collider,
            new SceneObject("Slot", at: new(0, -0.08f), scale: 0.77f) { _slot },
            _image,
            _lock,
            new SceneObject("Amount", at: new(0.55f, -0.54f), scale: 0.78f) { _badge, new SceneObject("Number", at: new(0, 0.04f)) { BoosterAmount } },
        };
    }

    public BoosterKind Kind { get; }
    public SortingGroup Group { get; } = new() { Layer = Layers.UI, Order = RestingOrder };
    public EventBasedSpriteButton Button { get; } = new();
    public Collider Collider { get; } = new(Pitch, 1.9f);
    public Text BoosterAmount { get; } = new() { Style = Inks.Dark, Size = 4.2f, Box = new(0.5f, 0.5f), Fits = true, Order = 4 };

    public bool IsLocked { get; private set; }

    /// <summary>Lifts it above a tutorial's dark sheet, where it answers although the rest of the level doesn't.</summary>
    public void Lift(bool isTutorial)
    {
        Group.Layer = isTutorial ? Layers.Tutorial : Layers.UI;
        Object.Tag = isTutorial ? SpriteButtonListener.SpriteButtonDialogTag : SpriteButtonListener.SpriteButtonTag;
        // touches find the nearest thing
        Object.LocalPosition = Object.LocalPosition with { Z = isTutorial ? -1 : 0 };
    }

    /// <summary>While the booster is ready, its button stands above the dark sheet.</summary>
    public void Light(bool isReady) => Group.Order = isReady ? ArmedOrder : RestingOrder;

    public void SetLock(bool isLocked)
    {
        IsLocked = isLocked;
        Collider.Enabled = !isLocked;
        _slot.Picture = isLocked ? Art.Ui.SlotLocked : Art.Ui.Slot;
        _image.Active = _badge.Object.Active = !isLocked;
        _lock.Active = isLocked;
    }

    /// <summary>Where there is none, a plus offers more.</summary>
    public void ShowAmount(int amount)
    {
        _badge.Picture = amount < 1 ? Art.Ui.BadgePlus : Art.Ui.BadgeCount;
        BoosterAmount.Words = amount < 1 ? "" : amount.ToString();
    }
}
