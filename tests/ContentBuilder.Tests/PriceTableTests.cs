namespace Lumo.ContentBuilder.Tests;

public class PriceTableTests : Workshop
{
    [Theory]
    [InlineData("UDatapayConfig", """{ "items": [{ "itemId": 101, "content": "1_1_0_0__0_0_7_" }], "charges": [{ "cId": 1, "money": 6 }] }""", "item 101")]
    [InlineData("UDatapayConfig", """{ "items": [{ "itemId": 101, "content": "1_1_0_0__0_0_1_1$2$150$$" }], "charges": [{ "cId": 1, "money": 6 }] }""", "given twice")]
    [InlineData("UDatapayConfig", """{ "items": [{ "itemId": 101, "content": "1_1_0_0__0_0_1_" }], "charges": [{ "cId": 1, "money": 6 }] }""", "nobody can buy item 102")]
    [InlineData("UDatapayConfig", """{ "charges": [{ "cId": 1, "money": "six" }] }""", "charges[0].money")]
    [InlineData("UDatapayConfig", "[]", "line 1 can't be read")]
    [InlineData("dravopayconfig", """{ "payType": "GooglePlay", "items": [{ "chargeId": 1, "displayName": "Coins", "gpName": "coins" }] }""", "row 1: it has no price")]
    [InlineData("dravopayconfig", """{ "payType": "Kiosk", "items": [] }""", "no shop \"Kiosk\"")]
    [InlineData("oppo_charge", """[{ "desc": "印度", "items": [{ "chargeIndex": 1, "chargeAmount": 250, "chargeName": "a", "chargeDesc": "b" }] }, {}, {}, {}, {}, {}, {}]""", "印度 第 1 个计费配置的计费价格不正确, 必须是100的正数倍")]
    [InlineData("oppo_charge", "[]", "0 countries")]
    [InlineData("StoreEntry", """[{ "id": 101, "order": 1, "rewards": "Dice*1" }]""", "row 1: a pack begins with its coins")]
    [InlineData("StoreEntry", """[{ "id": 3 }]""", "row 1: it has no price")]
    [InlineData("StoreEntry", """[{ "id": 3, "coins": 60 }]""", "the row with the id 101 is missing")]
    public void What_a_shop_could_not_sell_is_refused(string name, string text, string complaint)
    {
        Write($"tables/{name}.json", text);
        var message = Assert.Throws<ContentFault>(() => TableBuild.Jobs(At("tables")).ToList()).Message;
        Assert.Contains(complaint, message);
    }
}
