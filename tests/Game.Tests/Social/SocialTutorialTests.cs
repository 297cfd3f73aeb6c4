using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Map;
using Lumo.Game.Social;

namespace Lumo.Game.Tests.Social;

/// <summary>A player has just come far enough for teams.</summary>
public class SocialTutorialTests() : TeamTest(won: SocialHelper.FirstLevel)
{
    /// <summary>Some players are kept with the teams for a while. Whatever happens, the map is the player's again afterwards.</summary>
    [Theory]
    [InlineData(false, "find", true)]
    [InlineData(false, "lose the connection", false)]
    [InlineData(true, "find, join", true)]
    [InlineData(true, "find, ask a closed team", true)]
    [InlineData(true, "find, turn away", true)]
    [InlineData(true, "find, lose the connection", false)]
    public void A_player_is_led_to_the_teams_once(bool isKept, string does, bool isRemembered)
    {
        if (isKept) AbDataHelper.Instance.WriteValue(AbDataHelper.KeySocialTutorial, "1");
        Service.AddPlayer(Me, "Me", SocialHelper.FirstLevel + 1);
        SevenDaysBounts.Claim();
        Neighbours.Backend = new Silence();
        MapScene.Build();
        var (map, helper) = (MapManager.Instance!, SocialHelper.Instance!);
        Until(() => helper.State == SocialState.NotJoinedToAnyTeam);
        World.Clock.Scale = 1;
        Until(() => World.Objects.Find<TutorialSheet>() != null);
        Seconds(1);
        foreach (var step in does.Split(", "))
        {
            Assert.True(map.AnimationFlowInProgress);
            switch (step)
            {
                case "find":
                    Tap(map.Container.Tabs[SharedSlide.Slide].Position);
                    Seconds(1);
                    Assert.Equal(SharedSlide.Slide, map.Container.CurrentSlideNo);
                    break;
                case "join": helper.Join.Begin(6, JoinType.Join, Referral.Suggested); break;
                case "ask a closed team":
                    Service.Next("join-team", TeamService.Error((int)SocialErrorNo.Pending));
                    helper.Join.Begin(6, JoinType.Join, Referral.Suggested);
                    break;
                case "turn away": Tap(map.Container.Tabs[0].Position); break;
                case "lose the connection": Service.Peer.Lines[0].Drop(); break;
            }
        }
        Until(() => !map.AnimationFlowInProgress);
        Seconds(1);
        Assert.Null(World.Objects.Find<TutorialSheet>());
        Assert.True(SpriteButtonListener.Instance!.EnableClicks);
        Assert.Equal(!isRemembered, MapTutorial.ShouldDisplaySocialTutorial());
        Settle();
    }
}
