using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Tells the backend of results that it doesn't know yet.</summary>
internal sealed class SyncLevelCommand() : Command(MessageTypes.SYNC_LEVEL_MSG)
{
    private List<LevelEntity> _sent = [];

    public static UserLevelProgressMetaData Write(LevelEntity level) => new() { LevelNo = level.LevelNo, Score = level.Score, Stars = level.Stars };

    public override bool IsValid() => LevelHelper.Instance.AreThereUnSyncedLevelsCount();

    protected override Message Compose()
    {
        _sent = LevelHelper.Instance.GetUnSyncedLevels() ?? [];
        var message = new SyncLevelMessage();
        message.Progress.AddRange(_sent.Select(Write));
        return message;
    }

    protected override void Succeeded(byte[]? data) => LevelHelper.Instance.MarkLevelsSynced(_sent);
}
