namespace Lumo.Game.Map;

/// <summary>A coin that turns in the air on its way to the counter.</summary>
public sealed class CollectCoin : Component
{
    private const float Height = 0.62f, TurnSeconds = 0.7f;

    private static readonly Part Coin = new("Coin");
    private static readonly Color InTheDark = Color.Hex("#655D36").WithAlpha(0);

    private static readonly Clip CoinCollectAnimation = new("CoinCollectAnimation", TurnSeconds, loops: true) { { Coin, Moves.AngleY, (0, 0), (TurnSeconds, 360, Ease.Linear) } };

    private readonly Animator _animator = new();
    private readonly Sprite _sprite = new(Art.Ui.Coin);

    public CollectCoin() => _ = new SceneObject
    {
        new SortingGroup { Layer = Layers.UI, Order = MapUIAnimationController.FlyingOrder },
        this, _animator,
        new SceneObject("Coin", scale: Height / Art.Ui.Coin.Size.Y, part: Coin) { _sprite },
    };

    protected override void OnEnabled()
    {
        // each at its own angle: coins that turn together vanish together
        _animator.Play(CoinCollectAnimation, from: Chance.Looks.Range(0, TurnSeconds));
        _sprite.KillTweens();
        _sprite.Color = InTheDark;
        _sprite.ColorTo(Color.White, 0.5f);
    }
}
