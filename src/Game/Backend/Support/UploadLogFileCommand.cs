using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Sends the packed log alone, for a player who talks to the help desk.</summary>
/// <param name="fileName">The name under which the help desk looks for it.</param>
public sealed class UploadLogFileCommand(string fileName, byte[] log) : Command(MessageTypes.SEND_LOG_FILE_MSG)
{
    public override int Timeout => 20;

    protected override Message Compose() => new SendLogFileMessage { Filename = fileName, Body = log };

    protected override void Succeeded(byte[]? data) => SupportHelper.LogFileUploaded();
}
