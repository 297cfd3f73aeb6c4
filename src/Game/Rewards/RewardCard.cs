using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Rewards;

/// <summary>A reward on a card. It flies out of a chest face down, turns over before the player's eyes and lies down in its row.</summary>
public sealed class RewardCard : Component
{
    private const float RiseSeconds = 0.3f, TurnSeconds = 0.15f, LandSeconds = 0.3f;
    private const float ShownScale = 1.45f;

    private static readonly Vector2 Size = new(2.22f, 2.71f);

    private readonly SceneObject _back, _front, _light = Kit.Stretched(Art.Ui.CardGlow, default, Size + new Vector2(1.4f));
    private readonly Text _amount;
    private readonly Particles _place = new(Debris.Sparkles with { Area = new(1), Bursts = [new(0, 10, 12)], Speed = (1, 4) }) { PlaysOnWake = false };

    private RewardCard(SceneObject back, SceneObject front, Text amount)
    {
        (_back, _front, _amount) = (back, front, amount);
        _light.Active = false;
        // behind its card, and before the others
        _light.LocalPosition = new Vector3(0, 0, 0.5f);
    }

    /// <param name="type">The reward.</param>
    /// <param name="count">How many; lives are simply full.</param>
    public static RewardCard Build(InventoryItemType type, int count) => Build(
        Art.Ui.CardBack, Art.Ui.CardFront, type == InventoryItemType.Life ? Localization.Get(Term.Full) : AmountOf(count), -0.84f,
        Kit.Label(type.RewardName(), new(0, 0.88f), Inks.Dark, 3.5f, 1.6f), ItemPictures.Draw(type.RewardPicture(), new(0, 0.08f), 1.15f));

    /// <summary>One of the cards of the daily bonus, where boosters come one at a time and need no number.</summary>
    public static RewardCard BuildDaily(InventoryItemType type, int count)
    {
        var isCounted = type is InventoryItemType.Coins or InventoryItemType.Life;
        return Build(
            Art.Ui.DailyCardBack, Art.Ui.DailyCardFront, isCounted ? AmountOf(count) : "", -0.74f,
            ItemPictures.Draw(type.RewardPicture(), new(0, isCounted ? 0.3f : 0.05f), 1.3f));
    }

    /// <param name="back">Seen at first.</param>
    /// <param name="front">Seen with the reward on it.</param>
    /// <param name="amount">How much there is of it, in words.</param>
    /// <param name="amountY">Its height on the front.</param>
    /// <param name="reward">What shows it.</param>
    private static RewardCard Build(Picture back, Picture front, string amount, float amountY, params ReadOnlySpan<SceneObject> reward)
    {
        var words = Kit.Words(Inks.Outlined("#FFFFFF", "#9A4A08"), 5, 1.7f, amount);
        var face = new SceneObject("Front", active: false) { Kit.Stretched(front, default, Size) };
        foreach (var piece in reward) face.Add(piece);
        face.Add(new SceneObject("Amount", at: new(0, amountY)) { words });
        var card = new RewardCard(Kit.Stretched(back, default, Size), face, words);
        _ = new SceneObject("Card") { card, card._light, card._back, card._front, new SceneObject("Place") { card._place } };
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
            .Append(Turn())
            .Interval(0.25f)
            .Append(Object.ScaleTo(1, LandSeconds).Ease(Ease.InSine))
            .Join(Object.LocalMoveTo(place, LandSeconds).Ease(Ease.InOutSine))
            .Call(Land);
    }

    /// <summary>Goes straight to its place, face up, for a player who is in a hurry.</summary>
    public Sequence Drop(Vector2 place)
    {
        TurnUp();
        return new Sequence().Of(Object).Append(Object.LocalMoveTo(place, LandSeconds).Ease(Ease.OutSine)).Call(Land);
    }

    /// <summary>Counts up to what is on it, as soon as that can be seen. For great rewards.</summary>
    public void CountUp(int count)
    {
        const int mostClicks = 12;
        var seconds = Math.Clamp(0.12f * count, 0.3f, 1.1f);
        var clicks = 0;
        _amount.Words = AmountOf(0);
        new Sequence().Of(Object)
            .Interval(RiseSeconds + 2 * TurnSeconds)
            .Append(Tweens.Number(0, count, seconds, Show))
            .Join(_amount.Object.ScaleTo(1.35f, seconds))
            .Append(_amount.Object.ScaleTo(1, 0.4f).Ease(Ease.OutBack, 3));

        void Show(float shown)
        {
            _amount.Words = AmountOf((int)shown);
            if ((int)(shown * Math.Min(count, mostClicks) / count) is var click && click == clicks) return;
            clicks = click;
            AudioManager.Play(AudioTag.ChestCardCountIncrease);
        }
    }

    /// <summary>Shows what is on it.</summary>
    public Sequence Turn(AudioTag sound = AudioTag.ChestCardTurn) => new Sequence().Of(Object)
        .Append(Object.TurnTo(new Vector3(0, 90, 0), TurnSeconds).Ease(Ease.Linear))
        .Call(() =>
        {
            AudioManager.Play(sound);
            TurnUp();
        })
        .Append(Object.TurnTo(Vector3.Zero, TurnSeconds).Ease(Ease.Linear));

    public static string AmountOf(int count) => "+" + count;

    /// <summary>Throws off little stars.</summary>
    public void Explode() => _place.Play();

    /// <summary>Rocks a little while it waits to be picked, no two cards alike.</summary>
    public void Rock()
    {
        const float angle = 1.6f;
        Object.LocalAngle = -angle;
        Object.TurnTo(angle, Chance.Looks.Range(0.7f, 1.1f)).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
    }

    /// <summary>Can hardly wait to be picked.</summary>
    public void Fidget()
    {
        if (Chance.Looks.Value < 0.5f) Object.PunchScale(0.12f, 0.5f, 5);
        else Object.ShakeScale(0.6f, 0.15f);
    }

    /// <summary>Light pulses around it.</summary>
    public void Shine()
    {
        _light.Active = true;
        _light.ScaleTo(0.93f * _light.LocalScale.X, 1).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
    }

    private void TurnUp() => (_back.Active, _front.Active) = (false, true);

    private void Land()
    {
        AudioManager.Play(AudioTag.ChestCardLand);
        Explode();
    }
}
