using System.Globalization;
using Lumo.Game.Data;

namespace Lumo.Game.Backend;

/// <summary>What the service tells about a test that the player may take part in.</summary>
internal sealed record AbTest
{
    private const string ProcessAtLevel = "process_at_level";

    public string? AbtestName { get; init; }

    /// <summary>All of them must be met.</summary>
    public IReadOnlyList<Condition>? Conditions { get; init; }

    /// <summary>The first one is the kind of the variant.</summary>
    public IReadOnlyList<string>? TestTypes { get; init; }

    /// <summary>Null for players who are only compared with.</summary>
    public Variant? Variant { get; init; }

    /// <summary>The level after whose win the variant comes; below 1 it comes at once.</summary>
    public int ExecutionLevel =>
        int.TryParse(Conditions?.LastOrDefault(static condition => condition.ConditionName == ProcessAtLevel)?.ConditionValue, out var level) ? level : -1;

    public bool AreAllConditionsMet() => Conditions?.All(static condition => condition.IsConditionMet()) != false;

    public sealed record Condition(string ConditionName, string ConditionValue)
    {
        /// <summary>A kind that this game doesn't know is never met.</summary>
        /// <exception cref="FormatException">The value makes no sense.</exception>
        public bool IsConditionMet() => ConditionName switch
        {
            "level" => Allows(LevelHelper.Instance.GetHighestLevelUserWon()),
            "version" => Allows(GameVersionManager.Version),
            "facebook_connect" => UserIdHelper.Instance.IsConnectedToFb() != Allows(0),
            // the service knows only phones, and this edition goes with that for Android
            "platform" => ConditionValue.Split(',').Contains("android", StringComparer.OrdinalIgnoreCase),
            ProcessAtLevel => true,
            _ => false,
        };

        /// <summary>The value is a number, behind "&lt;", "=" or "&gt;" or alone.</summary>
        private bool Allows(int number)
        {
            var text = string.Concat(ConditionValue.Where(static letter => !char.IsWhiteSpace(letter)));
            var limit = int.Parse(text.AsSpan(text is ['<' or '=' or '>', ..] ? 1 : 0), NumberStyles.AllowLeadingSign);
            return text[0] switch
            {
                '<' => number < limit,
                '>' => number > limit,
                _ => number == limit,
            };
        }
    }
}

internal sealed record Variant(string? FileUrl, int VariantId);
