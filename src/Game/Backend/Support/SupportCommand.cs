using System.Runtime.InteropServices;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Writes to the people who help players: about the game, or about a message of the team chat.</summary>
/// <param name="completed">Called once: whether it has arrived.</param>
public sealed class SupportCommand(string email, string message, Action<bool> completed) : Command(MessageTypes.SEND_TICKET_MSG)
{
    private const int MostLetters = 2048, MostLettersOfEmail = 100, MostLettersOfTeam = 20, MostLettersOfSystem = 10;

    /// <summary>The message that it is about, if it is about one.</summary>
    public ReportedMessage? Reported { get; init; }

    /// <summary>The packed log, if there is one.</summary>
    public byte[]? Log { get; init; }

    public override int Timeout => 20;

    protected override Message Compose()
    {
        var user = UserIdHelper.Instance;
        var (words, address) = (TextField.Cut(message, MostLetters), TextField.Cut(email, MostLettersOfEmail));
        return new SendTicketMessage
        {
            Subject = Reported != null ? "Lumo Burst Chat Message Report" : "Lumo Burst Ticket",
            Name = Reported != null ? "Chat Message Report" : "",
            Body = Reported == null ? words : string.Join('\n',
                "Chat Message Report",
                "Message Id:" + Reported.Id,
                "Message:" + InOneLine(Reported.Words),
                "Reported Id:" + Reported.FromId,
                "Reported Name:" + InOneLine(Reported.FromName),
                "User Message: " + words,
                "User Email: " + address),
            Email = Reported != null ? ServiceAddresses.Current.Reports : address,
            LogFile = Log,
            Language = TextField.Cut(UserSettings.Instance.GetLanguage(), MostLettersOfSystem),
            Device = $"{RuntimeInformation.OSArchitecture}/{RuntimeInformation.OSDescription}",
            Platform = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux",
            LastUnlockedLevel = LevelHelper.Instance.NextLevel.ToString(),
            Coins = InventoryHelper.Instance.CachedCoin,
            Version = GameVersionManager.Version.ToString(),
            PaidUser = user.IsPaidUser ? 1 : 0,
            TeamId = (int)user.TeamId,
            TeamName = TextField.Cut(user.TeamName ?? "", MostLettersOfTeam),
        };
    }

    protected override void Succeeded(byte[]? data) => completed(true);

    protected override void Failed(bool mayBeDone) => completed(false);

    /// <summary>Whoever is reported could otherwise add a line that accuses somebody else.</summary>
    private static string InOneLine(string written) => written.ReplaceLineEndings(" ");
}
