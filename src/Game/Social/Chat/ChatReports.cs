using Lumo.Game.Backend;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Messages that the player reports. Each can be reported once, and only some in a minute.</summary>
public sealed class ChatReports
{
    private const int MostInAMinute = 10;

    private readonly HashSet<string?> _reported = [];
    private readonly Queue<float> _asked = [];

    /// <summary>Asks what is wrong with it.</summary>
    public void Report(ChatMessage message)
    {
        while (_asked.TryPeek(out var earliest) && Time.Running - earliest >= 60) _asked.Dequeue();
        if (_reported.Contains(message.Id)) Neighbours.Map.ShowError(Term.ChatReportedBefore);
        else if (_asked.Count == MostInAMinute) Neighbours.Map.ShowError(Term.ChatReportWait);
        else
        {
            _asked.Enqueue(Time.Running);
            ReportChatConfirmationDialog.Show(() => SupportDialog.Show(
                new ReportedMessage(message.Id ?? "", message.Message, message.FromId, message.FromName ?? ""), () => _reported.Add(message.Id)));
        }
    }
}
