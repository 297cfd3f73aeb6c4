using System.Text.Json;
using Lumo.Game.Backend;
using Lumo.Game.BadWords;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;

namespace Lumo.Game.Publisher;

/// <summary>
/// The player's account: it lives on this device. Where the publisher has a service, that one keeps the ranking of all players
/// and decides about names.
/// </summary>
public sealed class DesktopPublisher : IPublisher
{
    private const string KeyNickName = "nickname", Ranking = "level", Accepted = "1", Refused = "0";

    public string UserId => UPlayerUtils.Account;

    /// <summary>Until the player has chosen one, it ends like the number of the account.</summary>
    public string NickName => UPlayerUtils.GetString(KeyNickName, "Player" + UserId[^4..]);

    public bool HasOwnName => UPlayerUtils.GetString(KeyNickName, "").Length > 0;

    public string Country => ServiceAddresses.Current.PublisherCountry;

    public bool HasRanking => ServiceAddresses.Current.Publisher.Length > 0;

    public bool HasStorePage => ServiceAddresses.Current.Store.Length > 0;

    public void UpdateNickName(string nickName, Answer<bool?> answered)
    {
        if (!BadWordFilter.GetFilter().IsWordValid(nickName, UserSettings.Instance.GetLanguage())) answered.Give(false);
        else if (!HasRanking) Take(accepted: true);
        else PublisherRequest.Send("user/updateUser", reply => Take(IsNameOK(reply)), ("nickname", nickName), ("phone", ""));

        void Take(bool? accepted)
        {
            if (accepted == true) UPlayerUtils.Save(KeyNickName, nickName);
            answered.Give(accepted);
        }
    }

    public void GetRanks(int limit, Answer<string> received) =>
        PublisherRequest.Send("ranks_getRanks", received.Give, ("rank_type", Ranking), ("black_ext_rules", ""), ("limit", limit));

    public void SendRankData(int levelNo) => PublisherRequest.Send("ranks_setRanks",
        static reply => LogManager.Debug(LogTags.LeaderboardPageController, "The level was sent to the ranking: {0}", reply),
        ("rank_type", Ranking), ("black_ext_rules", ""), ("score", levelNo), ("score_ext", -1));

    public void OpenStorePage() => HalyardNativeTools.Instance.OpenAddress(ServiceAddresses.Current.Store);

    /// <summary>Where nobody answers letters, the shop takes them.</summary>
    public void OpenFeedbackPage()
    {
        if (SupportHelper.CanHelp) SupportHelper.Show();
        else OpenStorePage();
    }

    /// <summary>Null for what is no answer to the question.</summary>
    private static bool? IsNameOK(string reply)
    {
        try
        {
            return JsonElement.Parse(reply).Get("status").ToString() switch { Accepted => true, Refused => false, _ => null };
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
