using System.Globalization;
using System.Runtime.InteropServices;
using Lumo.Game.Backend.Protocol;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;

namespace Lumo.Game.Backend.Client;

/// <summary>Reports a message of the team chat to the people who help players.</summary>
/// <param name="reported">The message.</param>
/// <param name="email">Where they can reach the player.</param>
/// <param name="message">What the player has to say about it.</param>
/// <param name="completed">Called once: whether the report has arrived.</param>
public sealed class SupportCommand(ReportedMessage reported, string email, string message, Action<bool> completed) : Command(MessageTypes.SEND_TICKET_MSG)
{
    private const int MostLetters = 2048, MostLettersOfEmail = 100, MostLettersOfTeam = 20, MostLettersOfSystem = 10;

    public override int Timeout => 20;

    protected override Message Compose()
    {
        var user = UserIdHelper.Instance;
        return new SendTicketMessage
        {
            Subject = "Lumo Burst Chat Message Report",
            Name = "Chat Message Report",
            Body = string.Join('\n',
                "Chat Message Report",
                "Message Id:" + reported.Id,
                "Message:" + reported.Words,
                "Reported Id:" + reported.FromId.ToString(CultureInfo.InvariantCulture),
                "Reported Name:" + reported.FromName,
                "User Message: " + TextField.Cut(message, MostLetters),
                "User Email: " + TextField.Cut(email, MostLettersOfEmail)),
            Email = ServiceAddresses.Current.Reports,
            Language = TextField.Cut(UserSettings.Instance.GetLanguage(), MostLettersOfSystem),
            Device = $"{RuntimeInformation.OSArchitecture}/{RuntimeInformation.OSDescription}",
            Platform = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux",
            LastUnlockedLevel = (LevelHelper.Instance.GetHighestLevelUserWon() + 1).ToString(CultureInfo.InvariantCulture),
            Coins = InventoryHelper.Instance.CachedCoin,
            Version = BackendCaller.Version.ToString(CultureInfo.InvariantCulture),
            PaidUser = user.IsPaidUser ? 1 : 0,
            TeamId = (int)user.TeamId,
            TeamName = TextField.Cut(user.TeamName ?? "", MostLettersOfTeam),
        };
    }

    protected override void Succeeded(byte[]? data) => completed(true);

    protected override void Failed(bool mayBeDone) => completed(false);
}
