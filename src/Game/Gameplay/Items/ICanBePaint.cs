namespace Lumo.Game.Gameplay;

/// <summary>An item that can take another colour.</summary>
public interface ICanBePaint
{
    void Paint(MatchType color);
}
