namespace Lumo.Game.Core.Texts;

/// <summary>A countdown on the screen.</summary>
public interface ITimer
{
    /// <summary>A second has passed.</summary>
    void DecreaseTimeLeft();
}
