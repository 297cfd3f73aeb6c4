namespace Lumo.Game.Tests.Store;

/// <summary>The game is sold in a shop that has other prices in each country.</summary>
public sealed class ShopListTests : WorldTest
{
    private readonly string _folder;

    public ShopListTests() : this(Directory.CreateTempSubdirectory("lumo-shop").FullName) { }

    private ShopListTests(string folder) : base(new WorldOptions { ContentFolder = folder })
    {
        _folder = folder;
        Write("dravopayconfig", """{ "payType": "OPPO", "items": [{ "chargeId": 3, "gpName": "coins", "gpPrice": 4.99 }] }""");
        Write("oppo_charge", $"[{string.Join(',', Enumerable.Range(1, 7).Select(static place =>
            $$"""{ "items": [{ "chargeIndex": 3, "chargeAmount": {{100 * place}}, "chargeName": "c3", "chargeDesc": "Coins" }] }"""))}]");
    }

    [Theory]
    [InlineData("TH", """{"cId":"3","month":0,"type":"oppo","code":"c3","price":"500","name":"Coins"}""")]
    [InlineData("DE", """{"cId":"3","month":0,"type":"oppo","code":"c3","price":"300","name":"Coins"}""")]
    public void A_player_is_asked_for_the_price_of_the_country(string country, string asked) =>
        Assert.Equal((asked, 4.99f), (DravoPayConfig.Current.GetPayItem(3, country)!.GetPayData(), DravoPayConfig.Current.GetGPChargePrice(3)));

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private void Write(string table, string text)
    {
        var file = Path.Combine(_folder, UDataManager.PathOf(table));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
