namespace Lumo.Tables;

/// <summary>
/// The charge points of a shop that has a list of its own: a file such as "huawei_charge". One shop has a list for each country.
/// </summary>
public sealed class ZV_ChargeConfig
{
    private const string Fallback = "TW";

    /// <summary>Those of OPPO, in the order of its file.</summary>
    private static readonly string[] Countries = ["IN", "ID", "TW", "VN", "TH", "PH", "MY"];

    private readonly EnumChargeType _shop;
    private readonly IReadOnlyList<Country> _countries;

    private ZV_ChargeConfig(EnumChargeType shop, IReadOnlyList<Country> countries) => (_shop, _countries) = (shop, countries);

    /// <summary>The shops with such a list, by the names of their files.</summary>
    public static IReadOnlyDictionary<string, EnumChargeType> Shops { get; } =
        new[] { EnumChargeType.OPPO, EnumChargeType.HUAWEI, EnumChargeType.SAMSUNG, EnumChargeType.VIVO }.ToDictionary(FileOf);

    public static string FileOf(EnumChargeType shop) => shop.ToString().ToLowerInvariant() + "_charge";

    /// <exception cref="TableFault">It is no such file.</exception>
    public static ZV_ChargeConfig Parse(EnumChargeType shop, string text)
    {
        var (countries, expected) = (JsonFile.Read<List<Country>>(text), shop == EnumChargeType.OPPO ? Countries.Length : 1);
        return countries.Count == expected ? new(shop, countries) : throw new TableFault(0, $"it has {countries.Count} countries in place of {expected}");
    }

    /// <param name="code">Of the player's country. Players of countries without a list pay as in one that has it.</param>
    public ZV_ChargeItem? FindByChargeIndex(string code, int index)
    {
        var place = _countries.Count == 1 ? 0 : Array.IndexOf(Countries, Countries.Contains(code) ? code : Fallback);
        return _countries[place].Items.FirstOrDefault(item => item.ChargeIndex == index) is { } item
            ? new(item.ChargeIndex, item.ChargeAmount, item.ChargeName, item.ChargeDesc, item.IsMonth == 1, _shop) : null;
    }

    /// <summary>Each country has the same charge points. Where there are several, prices are whole hundreds.</summary>
    public IEnumerable<string> FindFaults()
    {
        for (var i = 0; i < _countries.Count; i++)
        {
            var (desc, items) = (_countries[i].Desc, _countries[i].Items);
            if (items.Count == 0) yield return desc + " 还没有配置计费点信息";
            for (var n = 1; n <= items.Count; n++)
            {
                var (item, place) = (items[n - 1], $"{desc} 第 {n} 个计费配置的计费");
                if (item.ChargeIndex < 1) yield return place + "点ID不正确";
                if (items.Take(n - 1).Any(other => other.ChargeIndex == item.ChargeIndex)) yield return place + "点ID和之前的存在重复";
                if (item.ChargeAmount <= 0) yield return place + "价格不正确";
                else if (_countries.Count > 1 && item.ChargeAmount % 100 != 0) yield return place + "价格不正确, 必须是100的正数倍";
                if (item.ChargeName.Length == 0) yield return place + "点名称为空字符串, 该字符串支付界面会进行展示";
                if (item.ChargeDesc.Length == 0) yield return place + "点描述不正确, 该字符串支付界面会进行展示";
            }
            if (i == 0) continue;
            var (own, before) = (items.Select(static item => item.ChargeIndex).ToHashSet(), _countries[i - 1].Items.Select(static item => item.ChargeIndex).ToHashSet());
            foreach (var id in before.Except(own)) yield return $"{desc} 缺少计费点ID> {id} 的配置";
            foreach (var id in own.Except(before)) yield return $"{desc} 多出计费点ID> {id} 的配置";
        }
    }

    private sealed record Country
    {
        public string Desc { get; init; } = "";
        public IReadOnlyList<Point> Items { get; init; } = [];
    }

    private sealed record Point
    {
        public int ChargeIndex { get; init; }
        public float ChargeAmount { get; init; }
        public string ChargeName { get; init; } = "";
        public string ChargeDesc { get; init; } = "";

        /// <summary>1 for what is paid every month.</summary>
        public int IsMonth { get; init; }
    }
}
