namespace Lumo.Game.Reports;

/// <summary>Whoever wants to know how the game is played: a service for that, or the log.</summary>
public interface IReportListener
{
    void Hear(Report report);

    /// <summary>From now on the reports are about another player.</summary>
    /// <param name="userId">0 while the player has no account.</param>
    void SetApplicationUserId(long userId) { }

    /// <summary>All progress is wiped, and whatever the listener keeps of it goes as well.</summary>
    void ClearData() { }
}
