namespace Lumo.Game.Gameplay;

/// <summary>What a kind of item is made of and brings along.</summary>
public sealed class ItemResources
{
    /// <summary>The item itself; null for what is only collected.</summary>
    public Template? Template { get; init; }

    /// <summary>Further things that the kind sends about, such as flights.</summary>
    public Template[] Animators { get; init; } = [];

    /// <summary>
    /// What hits show, by the layers that they leave: the first removes the item, the last also stands for all that leave more.
    /// </summary>
    public Reaction[] Hits { get; init; } = [];

    /// <summary>What the item looks like in its states.</summary>
    public Picture[] Sprites { get; init; } = [];

    /// <summary>What its goal shows, and what flies there. Kinds that come in many forms have a picture that stands for all of them.</summary>
    public Picture? GoalPicture { get; init; }

    /// <summary>How it flies to its goal.</summary>
    public ICollectStrategy Flight { get; init; } = DefaultCollectStrategy.Instance;

    /// <summary>What is made in advance, and how many: things that come and go often while a level is played.</summary>
    public (Template Template, int Size)[] Pools { get; init; } = [];
}
