using Lumo.Game.Data;

namespace Lumo.Game.Map;

/// <summary>A life that somebody has sent to the player, with a button to take it.</summary>
public sealed class LifeRow : Component
{
    private const float Width = 5.5f, Height = 1.16f, ButtonScale = 0.6f;

    private readonly Text _from = new() { Style = Inks.Dark, Size = 3.9f, Box = new(2.2f, 1), Wraps = true, Fits = true, Align = TextAlign.Left, Marks = false };
    private readonly SceneObject _heart = new("Heart", at: new(-2.15f, 0), scale: 0.78f / Art.Ui.Heart.Size.Y) { new Sprite(Art.Ui.Heart) };
    private int _id;

    /// <param name="take">Told of the life that the player wants, and of the heart that stands for it.</param>
    public LifeRow(Action<int, SceneObject> take)
    {
        var button = PushButton.Build(Term.Claim, ButtonLook.Mint, new(1.65f, 0), 2.9f, () => take(_id, _heart), 6);
        button.LocalScale = new Vector3(ButtonScale);
        if (Neighbours.Advertisements.HasVideos)
        {
            var words = button.Get<PushButton>()!.Caption;
            (words.Align, words.Size) = (TextAlign.Right, 5.2f);
            words.Object.Add(ItemPictures.Draw(Art.Ui.ButtonPlay, new(-0.83f, 0), 0.95f));
        }
        _ = new SceneObject("LifeRow")
        {
            this,
            Kit.Stretched(Art.Ui.Row, new(0, -0.03f), new(Width + 0.12f, Height + 0.1f)),
            _heart,
            new SceneObject("From", at: new(-0.45f, 0)) { _from },
            button,
        };
        Object.AnswerOnMap();
    }

    /// <param name="gift">Only one from the team has a sender with a name.</param>
    public void Show(InboxEntity gift)
    {
        _id = gift.Id;
        _from.Words = gift.Type == InboxType.Team ? gift.From : Localization.Get(Term.LifeGift);
    }
}
