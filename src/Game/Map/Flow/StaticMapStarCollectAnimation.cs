using Lumo.Game.Data;
using Lumo.Game.Tries;

namespace Lumo.Game.Map;

/// <summary>The stars of the last level fly into the star chest, and on to the tournaments. The first ones come with an explanation.</summary>
public sealed class StaticMapStarCollectAnimation(MapManager map) : MapAnimation
{
    private const float BetweenStars = 0.2f;

    /// <summary>Where each star rests on its way, by how many there are.</summary>
    private static readonly Vector2[][] Places =
    [
        [new(0, -1.6f)],
        [new(1.35f, -1.9f), new(-1.35f, -1.9f)],
        [new(2, -1.7f), new(0, -1.5f), new(-2, -1.7f)],
    ];

    private static readonly AudioTag[] Sounds = [AudioTag.StarChestOpen1, AudioTag.StarChestOpen2, AudioTag.StarChestOpen3];

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        var stars = ChestHelper.Instance.StarCollectCount;
        if (!ChestHelper.Instance.StarChestAvailable() || stars <= 0)
        {
            PlayTournaments(map.Page.LevelButton.Object.Position);
            yield break;
        }
        var explains = MapTutorial.ShouldDisplayStarChestStarTutorial();
        var display = map.Page.Displays.Find<StarChestDisplay>();
        var flight = new Sequence();
        for (var i = 0; i < stars; i++)
        {
            // the last one always sounds like a last one
            var sound = Sounds[Sounds.Length - stars + i];
            flight.Insert(i * BetweenStars, LevelStar.Fly(Places[stars - 1][i], display.Object, () =>
            {
                display.IncreaseStarCount();
                AudioManager.Play(sound);
            }));
        }
        yield return flight;
        PlayTournaments(display.Object.Position);
        if (explains)
        {
            MapLessons.Complete(MapLessons.KeyStarChestStart);
            yield return Wait.For(PointAt(display, words: Localization.Get(Term.starChestStartTutorial, ChestHelper.StarChestCollectCount)));
        }
        display.UpdateDisplay();
    }

    /// <summary>All that the level has brought counts there, also what was no news to the chest.</summary>
    private void PlayTournaments(Vector3 start)
    {
        map.Page.Displays.Find<TeamTournamentDisplay>().StartIconAnimation(playInstant: true);
        map.Page.Displays.Find<StarTournamentDisplay>().PlayStarCollectAnimation(LevelTry.LastLevel.StarCount, new Vector2(start.X, start.Y));
    }
}
