using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Dialogs;

/// <summary>One of the seven presents. Today's glows, and those that the player has had are grey.</summary>
internal static class DayCard
{
    private const float PictureHeight = 1.05f, Pitch = 1.75f, Faded = 0.45f, GlowSeconds = 0.7f;

    /// <param name="day">From 0.</param>
    /// <param name="today">The one that the player gets now.</param>
    /// <param name="at">Its middle.</param>
    /// <param name="size">With its shadow.</param>
    public static SceneObject Build(int day, int today, Vector2 at, Vector2 size)
    {
        var isLast = day == SevenDaysBounts.Days.Count - 1;
        var ground = day < today ? Art.Ui.DayTaken : isLast ? Art.Ui.DaySeven : day == today ? Art.Ui.DayToday : Art.Ui.Day;
        var header = Kit.Words(ButtonLook.Violet.Ink, 3.5f, size.X - 0.4f, Localization.Get(Term.DayNumber, day + 1));
        var content = new SceneObject("Content") { new SceneObject("Header", at: new(0, size.Y / 2 - 0.36f)) { header } };
        var presents = SevenDaysBounts.Days[day];
        for (var i = 0; i < presents.Count; i++) content.Add(Present(presents[i].Item, presents[i].Amount, Pitch * (i - (presents.Count - 1) / 2f)));
        var card = new SceneObject("Day", at: at);
        if (day == today) card.Add(Shine(size, isLast ? 7 : 3));
        card.Add(Kit.Stretched(ground, default, size));
        card.Add(content);
        if (day >= today) return card;
        foreach (var visual in content.CollectBelow<Visual>()) visual.Alpha = Faded;
        card.Add(ItemPictures.Draw(Art.Ui.BadgeCheck, new(0, -0.25f), 0.8f));
        return card;
    }

    private static SceneObject Shine(Vector2 size, float twinkles)
    {
        var glow = Kit.Stretched(Art.Ui.CardGlow, default, size + new Vector2(1.3f));
        var light = glow.Get<Sprite>()!;
        light.Color = Color.Hex("#FF9C3A");
        light.FadeTo(0.35f, GlowSeconds).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
        return new SceneObject("Shine")
        {
            glow,
            new SceneObject("Twinkles", z: -0.5f) { new Particles(Twinkles.Glimmer with { Area = size / 2, Rate = twinkles }) },
        };
    }

    private static SceneObject Present(InventoryItemType item, int amount, float x) => new("Present", at: new(x, -0.2f))
    {
        ItemPictures.Draw(item.RewardPicture(), new(0, 0.08f), PictureHeight),
        new SceneObject("Amount", at: new(0.15f, -0.5f)) { Kit.Words(ButtonLook.Gold.Ink, 4.2f, 1.4f, RewardCard.AmountOf(amount)) },
    };
}
