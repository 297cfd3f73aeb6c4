namespace Lumo.Game.Core.Lists;

/// <summary>Turns the pages on which a list lies. While the list is dragged it rests.</summary>
public interface ISwipeManager
{
    void EnableScroll(bool enabled);
}
