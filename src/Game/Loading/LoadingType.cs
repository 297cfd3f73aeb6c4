namespace Lumo.Game.Loading;

/// <summary>What the loading screen shows.</summary>
public enum LoadingType
{
    None, Initial, Default, Loading, Rocket, Bomb, Discoball, DoubleBomb, DoubleRocket, RocketBomb, ToMap, FacebookLoading,
    Hodge, Fennick, Mirelle, RandomRocket,
}
