using Lumo.Game.Events;

namespace Lumo.Game.Tests.Events;

public sealed class RankingListTests : WorldTest
{
    [Fact]
    public void The_players_row_is_pinned_until_it_is_reached()
    {
        new SceneObject("Camera") { new Camera() }.Enter();
        var list = RankingList.Build(default, new Vector2(6.4f, 8), new RankingColumns());
        list.Show([.. Enumerable.Range(1, 50).Select(static rank => new RankingRow(rank, "Mila", 100 - rank) { IsOwn = rank == 20 })]);
        list.Object.Enter();
        var pinned = list.Object.FindBelow("Pinned")!;
        Step(2);
        Assert.True(pinned.Active);
        list.ScrollToOwn();
        Step();
        Assert.False(pinned.Active);
        list.Show([new RankingRow(1, "Mila", 5)]);
        Step();
        Assert.False(pinned.Active);
    }
}
