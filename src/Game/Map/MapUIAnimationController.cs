using Lumo.Game.Data;

namespace Lumo.Game.Map;

/// <summary>
/// Shows rewards on their way: a label with the amount rises, and coins or lives fly to where they are counted.
/// The player owns them already.
/// </summary>
public sealed class MapUIAnimationController(MapCoinsDisplay coins, TabBar tabs) : Component
{
    internal const int FlyingOrder = 30500;

    private const float FirstFlight = 1.7f, BetweenFlights = 0.1f;

    private static readonly Template Coin = new("CollectCoin", static () => new CollectCoin().Object);
    private static readonly Template Life = new("CollectLife", static () => new SceneObject
    {
        new SortingGroup { Layer = Layers.UI, Order = FlyingOrder },
        ItemPictures.Draw(Art.Ui.Heart, default, 0.8f),
    });

    private static readonly Template Label = new("CollectAmount", static () => new SceneObject
    {
        new SortingGroup { Layer = Layers.UI, Order = 31000 },
        new Text { Style = ButtonLook.Gold.Ink, Size = 8 },
    });

    private static readonly WorldValue<MapUIAnimationController?> _instance = new();

    private float _landedAt;

    /// <summary>True while something is on its way to where it is counted.</summary>
    public bool IsBusy => Time.Seconds < _landedAt;

    /// <summary>The one of the map, or null on other scenes.</summary>
    public static MapUIAnimationController? Instance => _instance.Value.OrNull();

    /// <summary>Something is on its way that others have sent.</summary>
    /// <param name="seconds">Until the player has seen it land.</param>
    public void Expect(float seconds) => _landedAt = MathF.Max(_landedAt, Time.Seconds + seconds);

    /// <param name="amount">Coins in all.</param>
    /// <param name="count">Coins to be seen; for 0 only the label shows.</param>
    /// <param name="start">Where the reward was, in the world.</param>
    public void StartCoinCollectAnimation(int amount, int count, Vector3 start)
    {
        ShowAmount(amount, start);
        if (count == 0) coins.PlayHitAnimation(amount);
        Fly(Coin, amount, count, start, coins.CoinPosition, share =>
        {
            coins.PlayHitAnimation(share);
            AudioManager.Play(AudioTag.UiCoinCollect, PlayMode.Multiple);
        });
        if (amount > 1) AudioManager.Play(AudioTag.LevelWinCoinReward, PlayMode.Single);
    }

    public void StartLifeCollectAnimation(int amount, int count, Vector3 start)
    {
        ShowAmount(amount, start);
        Fly(Life, amount, count, start, tabs[LivesPage.Slide].Position, _ =>
        {
            tabs[LivesPage.Slide].PlayHitAnimation();
            AudioManager.Play(AudioTag.UiLifeCollect, PlayMode.Multiple);
        });
    }

    protected override void OnWake()
    {
        _instance.Value = this;
        // those that flew when the map before ended have been forgotten by it
        InventoryHelper.Instance.DelayedCoins = 0;
    }

    protected override void OnStart()
    {
        Coin.CreatePool(5);
        Life.CreatePool();
        Label.CreatePool(2);
    }

    private static void ShowAmount(int amount, Vector3 start)
    {
        var label = Label.Spawn(start);
        var words = label.Get<Text>()!;
        words.Words = "+" + amount;
        words.Alpha = 0;
        label.LocalScale = Vector3.Zero;
        new Sequence().Of(label)
            .Insert(0, words.FadeTo(1, 0.3f))
            .Insert(0, label.ScaleTo(1, 0.5f).Ease(Ease.OutBack))
            .Insert(0, label.MoveYTo(start.Y + 2, 2).Ease(Ease.InQuad))
            .Insert(1.5f, words.FadeTo(0, 0.5f))
            .Call(label.Recycle);
    }

    /// <param name="thing">What flies.</param>
    /// <param name="amount">Shared out among all that fly.</param>
    /// <param name="count">How many fly.</param>
    /// <param name="start">From where.</param>
    /// <param name="goal">Where to.</param>
    /// <param name="arrived">Told of the share of each.</param>
    private void Fly(Template thing, int amount, int count, Vector3 start, Vector3 goal, Action<int> arrived)
    {
        Expect(FirstFlight + BetweenFlights * (count - 1));
        for (var i = 0; i < count; i++)
        {
            var share = amount / count + (i < amount % count ? 1 : 0);
            var flying = thing.Spawn(start + new Vector3(Chance.Looks.Range(-0.75f, 0.75f), Chance.Looks.Range(-0.4f, 0.4f), 0));
            flying.LocalScale = Vector3.Zero;
            new Sequence().Of(flying)
                .Insert(i * BetweenFlights, flying.ScaleTo(1, 0.3f).Ease(Ease.OutSine))
                .Interval(0.1f)
                .Append(flying.MoveTo(goal, FirstFlight - 0.4f).Ease(Ease.InBack, 1.2f))
                .Call(() =>
                {
                    flying.Recycle();
                    arrived(share);
                });
        }
    }
}
