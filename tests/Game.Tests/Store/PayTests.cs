using Lumo.Game.Data;
using Lumo.Game.Store;

namespace Lumo.Game.Tests.Store;

/// <summary>How purchases are paid, with prices that are made for it.</summary>
public class PayTests : WorldTest
{
    private readonly Till _till = new();
    private readonly List<UPayResult> _results = [];

    public PayTests()
    {
        Neighbours.Payment = _till;
        UPaymentConfig.Current = UPaymentConfig.Parse("""
            {
              "items": [
                { "itemId": 3, "content": "1_1_100_0__0_0_0_1$3$1$$" },
                { "itemId": 4, "content": "1_1_0_0_6*2#7*1_0_0_0_1$4$1$$" },
                { "itemId": 5, "content": "1_1_0_0__0_0_1_1$5$2$$" },
                { "itemId": 2, "content": "1_50_0_0__0_0_2_1$2$50$$|1_500_0_0__0_0_3_1$2$500$$" },
                { "itemId": 6, "content": "1_1_0_0__0_0_99_1$6$1$$" },
                { "itemId": 7, "content": "1_1_10_0__0_0_0_1$7" },
                { "itemId": 8, "content": "" }
              ],
              "charges": [{ "cId": 1, "money": 6 }, { "cId": "2", "money": 1 }, { "cId": 3, "money": "8" }]
            }
            """);
        Set(InventoryItemType.Coins, 120);
    }

    [Theory]
    [InlineData(SDKItemID.Hammer, "计费成功 100 金币", InventoryItemType.Hammer, 1)]
    [InlineData(SDKItemID.Anvil, "计费失败 0 材料", InventoryItemType.Anvil, 0)]
    [InlineData(SDKItemID.Rocket, "配置未找到 -1 无", InventoryItemType.Rocket, 0)]
    [InlineData(SDKItemID.Bomb, "配置未找到 -1 无", InventoryItemType.Bomb, 0)]
    [InlineData(SDKItemID.DiscoBall, "配置未找到 -1 无", InventoryItemType.DiscoBall, 0)]
    [InlineData(SDKItemID.Dice, "配置未找到 -1 无", InventoryItemType.Dice, 0)]
    public void What_has_no_sound_price_is_not_given_away(SDKItemID item, string result, InventoryItemType type, int amount)
    {
        Buy(item);
        Assert.Equal((result, amount, item == SDKItemID.Hammer ? 20 : 120), (Last, Amount(type), Amount(InventoryItemType.Coins)));
    }

    [Fact]
    public void Materials_pay_when_all_of_them_are_there()
    {
        Set(InventoryItemType.Rocket, 3);
        Set(InventoryItemType.Bomb, 1);
        Buy(SDKItemID.Anvil);
        Assert.Equal(("计费成功 0 材料", 1, 1, 0), (Last, Amount(InventoryItemType.Anvil), Amount(InventoryItemType.Rocket), Amount(InventoryItemType.Bomb)));
    }

    [Fact]
    public void Money_is_taken_once_at_a_time_and_each_answer_counts_once()
    {
        Buy(SDKItemID.BoxingGlove);
        Buy(SDKItemID.Hammer);
        Assert.Equal("计费中 -1 无", Last);
        foreach (var answer in new[] { true, true, false }) _till.Charges[0].Ended(answer);
        Assert.Equal(("计费成功 1 计费点", 2, 2), (Last, Amount(InventoryItemType.BoxingGlove), _results.Count));
        Assert.Equal((6f, 6f, 1), (UPayment.TotalPay, UPayment.TodayPay, UPayment.GetPaySuccessTimes(1)));
        _till.IsBroken = true;
        Buy(SDKItemID.BoxingGlove);
        Assert.Equal(("计费失败 1 计费点", 1, true), (Last, TakeFailures().Count, UPay.IsCanPay));
    }

    /// <summary>Whatever is still missing after it, nobody is asked for money a second time.</summary>
    [Theory]
    [InlineData(80, true, "计费成功 100 金币", 30)]
    [InlineData(80, false, "金币不足 2 计费点", 80)]
    [InlineData(0, true, "计费成功 100 金币", 400)]
    public void Missing_coins_are_bought_first(int coins, bool pays, string result, int left)
    {
        Set(InventoryItemType.Coins, coins);
        Buy(SDKItemID.Hammer);
        Assert.Single(_till.Charges).Ended(pays);
        Assert.Equal((result, left, 1), (Last, Amount(InventoryItemType.Coins), _till.Charges.Count));
    }

    private string Last => _results[^1] is var last ? $"{last.Code} {last.Amount} {last.Type}" : "";

    private void Buy(SDKItemID item) => UPay.Buy((int)item, 1, _results.Add);

    private static int Amount(InventoryItemType item) => InventoryHelper.Instance.GetItemAmount(item);

    private static void Set(InventoryItemType item, int amount) => InventoryHelper.Instance.SetItemAmount(item, amount, notSynced: false, syncNow: false);
}
