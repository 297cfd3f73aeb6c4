namespace Lumo.Game.Data;

/// <summary>The stages of the champions league. After the last one they begin again.</summary>
internal sealed class ClStages
{
    private readonly List<(int Level, int MoveCount)> _stages = [];

    /// <param name="text">A line for each stage: its level, a comma and its moves. Other lines are passed over.</param>
    public ClStages(string? text)
    {
        foreach (var line in (text ?? "").Split('\n'))
            if (line.Split(',') is [var level, var moves, ..] && int.TryParse(level, out var levelNo) && int.TryParse(moves, out var moveCount))
                _stages.Add((levelNo, moveCount));
    }

    /// <summary>1 and 1 where there is no stage.</summary>
    public (int Level, int MoveCount) this[int index] => _stages.Count == 0 || index < 0 ? (1, 1) : _stages[index % _stages.Count];
}
