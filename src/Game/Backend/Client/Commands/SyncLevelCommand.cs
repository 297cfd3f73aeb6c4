using Lumo.Game.Backend.Protocol;
using Lumo.Game.Data;

namespace Lumo.Game.Backend.Client;

/// <summary>Tells the backend of results that it doesn't know yet.</summary>
public sealed class SyncLevelCommand() : Command(MessageTypes.SYNC_LEVEL_MSG)
{
    private readonly List<LevelEntity> _levels = LevelHelper.Instance.GetUnSyncedLevels() ?? [];

    internal static UserLevelProgressMetaData Write(LevelEntity level) => new() { LevelNo = level.LevelNo, Score = level.Score, Stars = level.Stars };

    public override bool IsValid() => _levels.Count > 0 && LevelHelper.Instance.AreThereUnSyncedLevelsCount();

    protected override Message Compose()
    {
        var message = new SyncLevelMessage();
        message.Progress.AddRange(_levels.Select(Write));
        return message;
    }

    protected override void Succeeded(byte[]? data) => LevelHelper.Instance.MarkLevelsSynced(_levels);
}
