using System.Globalization;

namespace Lumo.Game.Events;

/// <summary>Amounts of coins as rankings write them.</summary>
public static class RewardText
{
    /// <param name="amount">Coins.</param>
    /// <param name="shouldSeperate">With a blank before the last three digits.</param>
    public static string Of(int amount, bool shouldSeperate) => amount.ToString(shouldSeperate ? "# ###" : "0", CultureInfo.InvariantCulture);
}
