namespace Lumo.Game.Gameplay;

/// <summary>An item that a bomb has to hit at least twice.</summary>
public interface ICanExplodeAtLeast2
{
    void MarkShouldExplodeAtLeast2();

    void CheckIfExtraExplodeNeeded();
}
