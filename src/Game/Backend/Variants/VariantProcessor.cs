using System.Text;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Reports;

namespace Lumo.Game.Backend;

/// <summary>Fetches the file of a variant and puts it into effect: values that the game reads, or a set of levels. Each variant comes once.</summary>
public static class VariantProcessor
{
    /// <summary>Seconds for a question, and as many for a file.</summary>
    internal const float Timeout = 5;

    private const string Levels = "level", ManyValues = "ego";

    /// <summary>Where the game looks for a value, by the kind of the variant and by the value's name in the file.</summary>
    private static readonly IReadOnlyDictionary<(string Type, string Name), string> Keys = new Dictionary<(string, string), string>
    {
        [("level_move", "level_move")] = AbDataHelper.KeyLevelMove,
        [("buy_coins", "bundle")] = AbDataHelper.KeyBundle,
        [("social", "social_tutorial")] = AbDataHelper.KeySocialTutorial,
        [(ManyValues, "Free")] = AbDataHelper.KeyFreeEgo,
        [(ManyValues, "Moves")] = AbDataHelper.KeyMoveCount,
        [(ManyValues, "Interval")] = AbDataHelper.KeyFreeEgoInterval,
    };

    private static readonly WorldValue<bool> _isUnpacking = new();

    /// <summary>A set of levels is on its way.</summary>
    public static bool IsUnpacking => _isUnpacking.Value;

    internal static void ProcessVariant(AbTest test)
    {
        if (test.Variant?.FileUrl is not { } address || !address.Contains('/') || test.TestTypes is not [var name, ..]) return;
        var type = name.Trim().ToLowerInvariant();
        var done = "ab_" + Convert.ToBase64String(Encoding.UTF8.GetBytes(type + address));
        if (OnceDataHelper.Instance.IsPermanentCompleted(done) || type != Levels && !Keys.Keys.Any(key => key.Type == type)) return;
        new HttpRequest(HttpMethod.Get, address.Trim(), (_, response) =>
        {
            if (response is not { IsSuccess: true, Body: { } file }) return;
            if (type == Levels) InstallLevels(file, Finish);
            else if (StoreValues(type, response.Text)) Finish();
        })
        {
            ConnectTimeout = Timeout,
            Timeout = Timeout,
        }.Send();

        void Finish()
        {
            OnceDataHelper.Instance.PermanentCompleteKey(done);
            EventSender.Listener?.Hear(PlayerReports.ABTestEnter(test.AbtestName ?? "", Report.Text(test.Variant.VariantId)));
        }
    }

    /// <summary>False when the value is missing; then the variant is fetched again another time.</summary>
    private static bool StoreValues(string type, string text)
    {
        if (type == ManyValues)
        {
            foreach (var line in text.Split('\n'))
                if (line.Split(':') is [var name, var number] && Keys.TryGetValue((type, name), out var place))
                    AbDataHelper.Instance.WriteValue(place, number);
            return true;
        }
        var parts = text.Split(':');
        if (!Keys.TryGetValue((type, parts[0].ToLowerInvariant()), out var key)) return true;
        if (parts is not [_, var value, ..]) return false;
        AbDataHelper.Instance.WriteValue(key, value);
        return true;
    }

    /// <summary>Only one set can be unpacked at a time. Another one comes another time, as does one that is damaged.</summary>
    private static void InstallLevels(byte[] archive, Action finished)
    {
        if (World.Current.DataFolder is not { } folder || IsUnpacking) return;
        _isUnpacking.Value = true;
        NativeThreadHelper.DoJobAsync(() => LevelVariants.Unpack(folder, archive), isGood =>
        {
            _isUnpacking.Value = false;
            if (!isGood)
            {
                LogManager.Error(LogTags.BaseVariantProcessor, "The levels of a variant can't be used.");
                return;
            }
            LevelVariants.ReplaceABLevels(folder);
            finished();
        });
    }
}
