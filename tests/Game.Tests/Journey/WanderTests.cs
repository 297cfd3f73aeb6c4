using System.Reflection;
using Lumo.Game.Advertisements;
using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Map;
using Lumo.Game.Reports;
using Lumo.Game.Store;

namespace Lumo.Game.Tests.Journey;

/// <summary>A player who taps whatever there is, while those outside of the game answer as they like: twice, late, or on a thread of their own.</summary>
public sealed class WanderTests
{
    private const int Taps = 1000, MostTapsWithoutAnswer = 150;

    [Theory]
    [InlineData(24)]
    [InlineData(1800)]
    public void Something_always_answers_and_each_payment_is_delivered_once(int won)
    {
        using var road = new Road(folder: null);
        var outside = new Outside(new Random(won));
        Neighbours.Payment = outside;
        Neighbours.Friends = outside;
        Neighbours.Advertisements = new ADControl(outside);
        road.UntilLevel(1);
        LevelHelper.Instance.SaveOrUpdateLevel(won, 1000, 1);
        HalyardSceneManager.Load(Scenes.Map);
        for (var (taps, vain) = (0, 0); taps < Taps; taps++)
        {
            if (taps % 40 == 0) MapManager.Instance?.Container.SlideToPosition(outside.Chance.Next(5) - ContainerManager.LastSlide);
            road.Seconds(0.1f * outside.Chance.Next(1, 8));
            var places = FindButtons();
            vain = places.Count == 0 ? vain + 1 : 0;
            Assert.True(vain < MostTapsWithoutAnswer, $"After {taps} taps nothing answers any more.");
            // the board has no buttons
            road.Tap(new Vector3(places.Count > 0 ? places[outside.Chance.Next(places.Count)] : new(outside.Chance.Next(-4, 5), outside.Chance.Next(-7, 8)), 0));
        }
        road.Seconds(2 * Outside.MostSeconds);
        Assert.Equal(outside.Paid.Count, Enumerable.Range(0, 100).Sum(UPayment.GetPaySuccessTimes));
    }

    [Fact]
    public void Whoever_fails_outside_of_the_game_costs_the_player_nothing()
    {
        using var road = new Road(folder: null);
        EventSender.Listener = DispatchProxy.Create<IReportListener, Broken>();
        SupportHelper.SupportSdk = DispatchProxy.Create<ISupportSdk, Broken>();
        road.UntilLevel(1);
        HalyardNativeTools.Instance = DispatchProxy.Create<IHalyardNativeTools, Broken>();
        Neighbours.Backend = new BrokenBackend();
        road.World.Pause(true);
        road.World.Pause(false);
        road.Win();
        Assert.Equal(1, LevelHelper.Instance.GetHighestLevelUserWon());
        road.World.Dispose();
        Assert.All(road.TakeFailures(), static failure => Assert.IsType<NotImplementedException>(failure));
    }

    /// <summary>Those that a finger can reach.</summary>
    private static List<Vector2> FindButtons()
    {
        if (Camera.Main is not { } camera || InputRules.All.Any(static rule => rule.BlocksAll) || SpriteButtonListener.Instance is not { EnableClicks: true }) return [];
        var tag = DialogManager.Instance.AreThereActiveDialogs ? SpriteButtonListener.SpriteButtonDialogTag : SpriteButtonListener.SpriteButtonTag;
        return [.. World.Current.Objects.FindAll<BaseButton>()
            .Where(button => button.CanBeClicked && button.Object.Tag == tag && button.Object.Get<Collider>() is { } area && Collider.At(area.Bounds.Centre) == area)
            .Select(static button => button.Object.Get<Collider>()!.Bounds.Centre)
            .Where(place => camera.ToView(place) is { X: > 0 and < 1, Y: > 0 and < 1 })];
    }

    private sealed class Outside(Random chance) : IPayment, IFriends, IPush
    {
        public const int MostSeconds = 30;

        private Answer<string>? _late;

        public Random Chance => chance;
        public HashSet<string> Paid { get; } = [];
        public bool Exists => true;

        public void Charge(ZV_ChargeItem item, string order, Answer<bool> ended)
        {
            var (isPaid, turnsOutPaid) = (chance.Next(2) == 0, chance.Next(4) == 0);
            if (isPaid || turnsOutPaid) Paid.Add(order);
            Say(ended, isPaid);
            if (turnsOutPaid) Say(_late!, order);
        }

        public void RetryPurchases(Answer<string> paid) => _late = paid;

        public void Login(Answer<string?> ended) => Say(ended, null);
        public void Logout(Answer<bool> ended) => Say(ended, true);
        public void GetFriends(Answer<IReadOnlyList<FacebookFriend>> received) => Say(received, [new("1", "Mila", "")]);

        public void ShowAdAndVideo(int position, Answer<AdPlayResultCode> ended) => Say(ended, (AdPlayResultCode)chance.Next(8));
        public void ShowBanner(int position, Answer<bool> shown) => Say(shown, true);
        public void HideBanner() { }
        public int GetBannerHeight() => 64;

        private void Say<T>(Answer<T> answer, T what)
        {
            var (times, isElsewhere, seconds) = (chance.Next(1, 3), chance.Next(2) == 0, chance.Next(3) == 0 ? chance.Next(MostSeconds) : 0);
            if (seconds == 0) Give();
            else Routine.InWorld(GiveLater());

            void Give()
            {
                for (var i = 0; i < times; i++)
                    if (isElsewhere) System.Threading.Tasks.Task.Run(() => answer.Give(what)).Wait();
                    else answer.Give(what);
            }

            IEnumerator<Wait> GiveLater()
            {
                yield return Wait.Seconds(seconds);
                Give();
            }
        }
    }

    private sealed class BrokenBackend : IBackend
    {
        public void SendFocusIn() => throw new NotImplementedException();
    }

    /// <summary>Fails whatever it is asked.</summary>
    public class Broken : DispatchProxy
    {
        protected override object Invoke(MethodInfo? method, object?[]? arguments) => throw new NotImplementedException(method!.Name);
    }
}
