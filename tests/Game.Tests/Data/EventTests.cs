using System.Text.Json;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Data;

public class EventTests : WorldTest, IEventRegistry
{
    private readonly List<EventEntity> _started = [];

    public EventTests() => Neighbours.Events = this;

    private static EventDataHelper Events => EventDataHelper.Instance;

    void IEventRegistry.ProcessData(EventEntity data) => _started.Add(data);

    [Theory]
    [InlineData(1, 48, 50, 1800, false)]
    [InlineData(1, 49, 50, 1800, true)]
    [InlineData(1, 1800, 50, 1800, false)]
    [InlineData(1, 1800, 50, 0, true)]
    [InlineData(4, 0, 50, 1800, true)]
    public void An_event_starts_for_those_whose_next_level_fits(int type, int won, int minLevel, int maxLevel, bool takesPart)
    {
        LevelHelper.Instance.SaveOrUpdateLevel(won, 1, 1);
        Events.CreateDefaultEventEntity(new EventData { Id = 1, Type = type, Duration = 86400, MinLevel = minLevel, MaxLevel = maxLevel });
        Assert.Equal(takesPart ? 1 : 0, _started.Count);
        Assert.Equal(_started.Count == 0 ? null : _started, Events.GetAllEligibleEvents());
    }

    [Fact]
    public void The_same_event_has_one_row_that_ends_later_each_time()
    {
        var rush = new EventData { Id = 1, Type = 1, Duration = 86400 };
        Events.CreateDefaultEventEntity(rush);
        ((SteppedClock)World.Device).Pass(TimeSpan.FromSeconds(60));
        Events.CreateDefaultEventEntity(rush);
        Assert.Equal(60, Assert.Single(Events.GetAllEligibleEvents()!).EndTime - _started[0].EndTime);

        Events.UpdateEventEligibleStatus(1, false);
        Assert.Null(Events.GetAllEligibleEvents());
        Events.RemoveEvent(1);
        var parked = JsonSerializer.Serialize(_started[0]);
        Assert.StartsWith("{\"Id\":1,\"Type\":1,\"EndTime\":", parked);
        Events.CreateEventEntity(JsonSerializer.Deserialize<EventEntity>(parked)!);
        Assert.Equal([_started[0]], Events.GetAllEligibleEvents());
    }
}
