using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Start;
using Lumo.Game.Tests.Core.Net;

namespace Lumo.Game.Tests.Backend;

/// <summary>A test of a game that has a backend. The player looks at the map.</summary>
public abstract class BackendTest : WorldTest
{
    private const int FramesToBeQuiet = 5;

    private readonly Counter _maps;

    protected BackendTest() : this(new Counter()) { }

    private BackendTest(Counter maps) : base(new WorldOptions
    {
        Device = new StillClock(),
        Log = _ => { },
        Scenes = new Dictionary<string, Action> { ["NewMapScene"] = () => maps.Count++, [HalyardSceneManager.FirstScene] = static () => { } },
    })
    {
        _maps = maps;
        ServiceAddresses.Current = new ServiceAddresses { Backend = Peer.Address };
        Neighbours.Backend = new CommandManager();
        // a busy machine is no fault of the backend
        HttpConnections.Instance.TimeoutFactor = 20;
        HalyardSceneManager.CurrentScene = Scenes.Map;
    }

    protected Peer Peer { get; } = new();

    /// <summary>How often the map was opened anew.</summary>
    protected int MapsShown => _maps.Count;

    protected StillClock Clock => (StillClock)World.Device;

    /// <summary>Gives the player an account without a word to the backend.</summary>
    protected void LogIn(long userId = 1234)
    {
        Peer.Account.Begin(UserIdHelper.Instance.DeviceId, userId);
        (UserIdHelper.Instance.UserId, UserIdHelper.Instance.Token) = (userId, Peer.Account.Token);
    }

    /// <summary>Lets the game run until all that it wants to ask is answered.</summary>
    protected void Settle()
    {
        for (int quiet = 0, open = 0; quiet < FramesToBeQuiet; quiet++)
        {
            Step();
            if (HttpConnections.Instance.Open == 0) continue;
            quiet = 0;
            Assert.True(open++ < NetTest.MostFrames, "The game goes on asking.");
            Thread.Sleep(1);
        }
    }

    /// <summary>Stops right after so many more requests have gone out, before the last one is answered.</summary>
    protected void StepToRequest(int number = 1)
    {
        for (; number > 0; number--)
        {
            NetTest.StepUntil(World, static () => HttpConnections.Instance.Open == 0);
            NetTest.StepUntil(World, static () => HttpConnections.Instance.Open > 0);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Peer.Dispose();
    }

    private sealed class Counter
    {
        public int Count { get; set; }
    }
}
