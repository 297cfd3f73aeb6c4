using Lumo.Game.Reports;

namespace Lumo.Game.Tests.Reports;

/// <summary>Writes down what the game tells about itself.</summary>
internal sealed class Heard : IReportListener
{
    public List<string> Lines { get; } = [];

    public void Hear(Report report) => Lines.Add(report.ToString());
}
