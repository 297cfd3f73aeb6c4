using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Social;
using Lumo.Game.Tests.Backend;
using Lumo.Game.Tests.Core.Net;

namespace Lumo.Game.Tests.Social;

/// <summary>A test of a player who can use teams, with a service and a backend that answer. Time passes only by hand.</summary>
public abstract class TeamTest : BackendTest
{
    protected const long Me = TeamService.Me, Ann = 2, Bob = 5_000_000_000, Cat = 4;

    /// <param name="won">The level that the player has won last.</param>
    protected TeamTest(int won = 24)
    {
        ServiceAddresses.Current = ServiceAddresses.Current with { Teams = [Service.Address], TeamsStatus = Service.StatusAddress };
        LevelHelper.Instance.SaveOrUpdateLevel(won, 1000, 3);
        LogIn(Me);
        World.Clock.Scale = 0;
        foreach (var (id, nick) in (ReadOnlySpan<(long, string)>)[(Ann, "Ann"), (Bob, "Bob"), (Cat, "Cat")]) Service.AddPlayer(id, nick);
        Service.AddTeam(6, "Foxes", Ann, Bob);
    }

    protected TeamService Service { get; } = new();

    protected SocialHelper Helper { get; } = new();

    /// <summary>The map opens.</summary>
    protected void Start()
    {
        new SceneObject("Map") { Helper }.Enter();
        Step(2);
    }

    /// <summary>The map opens, and the service sees who is there.</summary>
    /// <param name="team">The player's, or 0.</param>
    protected void LogInToTeams(long team = 0)
    {
        Service.AddPlayer(Me, "Me", 25);
        if (team != 0) Service.AddTeam(team, "Bears", Me, Cat);
        Start();
        Until(() => Helper.State == (team == 0 ? SocialState.NotJoinedToAnyTeam : SocialState.JoinedToTeam));
        Settle();
    }

    protected void Until(Func<bool> done) => NetTest.StepUntil(World, done);

    /// <summary>Lets the game's patience pass and gives it a moment to connect, as often as it takes.</summary>
    protected void UntilBack(SocialState state)
    {
        for (var frames = 100; Helper.State != state; frames *= 2)
        {
            Assert.True(frames < 100_000, "The game doesn't come back.");
            Clock.Pass(31);
            for (var frame = 0; frame < frames && Helper.State != state; frame++, Thread.Sleep(1)) Step();
        }
    }

    /// <summary>Until the service has heard of something so many times.</summary>
    protected void UntilHeard(string start, int times = 1) => Until(() => Service.Heard.Count(heard => heard.StartsWith(start)) >= times);

    public override void Dispose()
    {
        base.Dispose();
        Service.Dispose();
    }

    /// <summary>A backend that is of no interest.</summary>
    protected sealed class Silence : IBackend;
}
