using Lumo.Game.Tests.Data;
using Lumo.Game.Tests.Journey;

namespace Lumo.Game.Tests.Reports;

public sealed class StoryTests : SavedGameTest
{
    [Fact]
    public void The_log_tells_the_story_of_a_new_player()
    {
        using (var road = new Road(Game.Folder))
        {
            LogManager.Enabled = true;
            road.UntilLevel(1);
            road.Win();
            road.UntilLevel(2);
            road.Win();
            road.UntilMap();
            road.TapLevelButton();
            road.Seconds(1);
            road.PressOn();
            road.UntilLevel(3);
        }
        const string mark = "EventSender:";
        var story = File.ReadLines(Path.Combine(Game.Folder, LogManager.FileName))
            .Where(static line => line.Contains(mark, StringComparison.Ordinal))
            .Select(static line => line[(line.IndexOf(mark, StringComparison.Ordinal) + mark.Length)..]).ToList();
        string[] beginnings =
        [
            "Milestone: LOGIN",
            "LevelStart: level 1, value 1, Automatic, 1_First taps",
            "PlayLog: RoadName 1",
            "PlayLog: Score",
            "Milestone: LEVEL_1_END",
            "level_end: level 1, level_max 1, level_name 1_First taps",
            "LevelStart: level 2, value 2, Automatic, 2_Lift-off",
            "PlayLog: RoadName 2",
            "PlayLog: Score",
            "level_end: level 2, level_max 2, level_name 2_Lift-off",
            "LevelStart: level 3, value 3, Map, 3_Big bang",
            "PlayLog: RoadName 3",
        ];
        Assert.Equal(beginnings, story.Select((line, i) => i < beginnings.Length && line.StartsWith(beginnings[i], StringComparison.Ordinal) ? beginnings[i] : line));
    }
}
