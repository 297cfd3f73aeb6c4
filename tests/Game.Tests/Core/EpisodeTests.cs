using Lumo.Game.Data;

namespace Lumo.Game.Tests.Core;

public class EpisodeTests : WorldTest
{
    /// <summary>They are found by their numbers, which no build can check.</summary>
    [Fact]
    public void Every_episode_has_a_place_of_its_own_with_a_name()
    {
        var episodes = Enumerable.Range(1, Episodes.Count).ToArray();
        var pictures = episodes.Append(0).SelectMany(static episode => new[] { Episodes.MapPicture(episode), Episodes.GameplayBackground(episode) });
        Assert.Equal(2 * (episodes.Length + 1), pictures.Distinct().Count());
        foreach (var language in (ELanguageID[])[ELanguageID.ENGLISH, ELanguageID.CHINESE_SIMPLIFIED, ELanguageID.CHINESE_COMPLEX])
        {
            Localization.ChangeLanguage(language);
            var names = episodes.Select(static episode => Localization.Get(Episodes.TitleOf(episode))).ToArray();
            Assert.Equal(names.Length, names.Distinct().Count());
            Assert.DoesNotContain(names, static name => name.StartsWith("LostKey", StringComparison.Ordinal));
        }
    }
}
