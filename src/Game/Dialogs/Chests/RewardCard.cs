using System.Globalization;
using System.Numerics;
using Lumo.Game.Core.Audio;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>A reward on a card. It flies out of a chest face down, turns over before the player's eyes and lies down in its row.</summary>
public sealed class RewardCard : Component
{
    private const float RiseSeconds = 0.3f, TurnSeconds = 0.15f, LandSeconds = 0.3f;
    private const float ShownScale = 1.45f;

    private readonly SceneObject _back = Kit.Stretched(Art.Ui.CardBack, default, new(2.22f, 2.71f));
    private readonly SceneObject _front;
    private readonly Particles _place = new(Debris.Sparkles with { Area = new(1), Bursts = [new(0, 10, 12)], Speed = (1, 4) }) { PlaysOnWake = false };

    private RewardCard(InventoryItemType type, int count) => _front = BuildFront(type, count);

    /// <param name="type">The reward.</param>
    /// <param name="count">How many; lives are simply full.</param>
    public static RewardCard Build(InventoryItemType type, int count)
    {
        var card = new RewardCard(type, count);
        _ = new SceneObject("Card", scale: 0) { card, card._back, card._front, new SceneObject("Place") { card._place } };
        return card;
    }

    /// <param name="shown">Where it turns over.</param>
    /// <param name="place">Where it lies down.</param>
    public Sequence Fly(Vector2 shown, Vector2 place)
    {
        Object.LocalScale = new Vector3(0.2f);
        AudioManager.Play(AudioTag.ChestCardFly);
        return new Sequence().Of(Object)
            .Append(Object.ScaleTo(ShownScale, RiseSeconds).Ease(Ease.OutSine))
            .Join(Object.LocalMoveTo(shown, RiseSeconds).Ease(Ease.OutSine))
            .Append(Object.TurnTo(new Vector3(0, 90, 0), TurnSeconds).Ease(Ease.Linear))
            .Call(TurnOver)
            .Append(Object.TurnTo(Vector3.Zero, TurnSeconds).Ease(Ease.Linear))
            .Interval(0.25f)
            .Append(Object.ScaleTo(1, LandSeconds).Ease(Ease.InSine))
            .Join(Object.LocalMoveTo(place, LandSeconds).Ease(Ease.InOutSine))
            .Call(() =>
            {
                AudioManager.Play(AudioTag.ChestCardLand);
                _place.Play();
            });
    }

    private void TurnOver()
    {
        AudioManager.Play(AudioTag.ChestCardTurn);
        _back.Active = false;
        _front.Active = true;
    }

    private static SceneObject BuildFront(InventoryItemType type, int count)
    {
        var amount = Kit.Words(Inks.Outlined("#FFFFFF", "#9A4A08"), 6, 1.7f);
        amount.Words = type == InventoryItemType.Life ? Localization.Get(Term.Full) : "+" + count.ToString(CultureInfo.InvariantCulture);
        return new SceneObject("Front", active: false)
        {
            Kit.Stretched(Art.Ui.CardFront, default, new(2.22f, 2.71f)),
            ItemPictures.Draw(type == InventoryItemType.Coins ? Art.Ui.Coins : ItemPictures.Of(type), new(0, 0.3f), 1.3f),
            new SceneObject("Amount", at: new(0, -0.86f)) { amount },
        };
    }
}
