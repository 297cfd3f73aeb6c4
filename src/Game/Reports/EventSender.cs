namespace Lumo.Game.Reports;

/// <summary>
/// Leads to the one who hears what the game tells about itself. Without a listener nothing is even composed:
/// <code>
/// EventSender.Listener?.Hear(LevelReports.Start(level));
/// </code>
/// </summary>
public static class EventSender
{
    private static readonly WorldValue<IReportListener?> _listener = new();
    private static readonly WorldValue<ReportLog> _log = new(static () => new ReportLog());

    /// <summary>The log hears it where nobody else does, as long as one is written. A listener that fails is no matter of whoever reports.</summary>
    public static IReportListener? Listener
    {
        get => _listener.Value ?? (LogManager.Enabled ? _log.Value : null);
        set => _listener.Value = value == null ? null : new Guarded(value);
    }

    private sealed class Guarded(IReportListener listener) : IReportListener
    {
        public void Hear(Report report) => World.Current.Guard(() => listener.Hear(report), listener);
        public void SetApplicationUserId(long userId) => World.Current.Guard(() => listener.SetApplicationUserId(userId), listener);
        public void ClearData() => World.Current.Guard(listener.ClearData);
    }

    private sealed class ReportLog : IReportListener
    {
        public void Hear(Report report) => LogManager.Debug(LogTags.EventSender, report.ToString());

        public void SetApplicationUserId(long userId) => LogManager.Debug(LogTags.EventSender, "The player is {0}", userId);

        public void ClearData() => LogManager.Debug(LogTags.EventSender, "The player begins anew");
    }
}
