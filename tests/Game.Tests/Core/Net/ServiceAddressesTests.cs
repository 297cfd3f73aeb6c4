using Lumo.Game.Core.Net;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Core.Net;

public sealed class ServiceAddressesTests : SavedGameTest
{
    /// <summary>The file is written by hand, and a slip in it must not keep anybody from playing.</summary>
    [Theory]
    [InlineData("""{ "backend": "https://example.com/" }""", "https://example.com/", 0)]
    [InlineData("""{ "backend": null }""", "", 1)]
    [InlineData("""{ "backend": """, "", 1)]
    [InlineData("null", "", 0)]
    public void A_slip_in_the_file_leaves_the_game_without_services(string file, string backend, int complaints)
    {
        File.WriteAllText(Path.Combine(Game.Folder, "services.json"), file);
        Game.Play(() => Assert.Equal(backend, ServiceAddresses.Current.Backend));
        Assert.Equal(complaints, Game.Console.Count);
    }
}
