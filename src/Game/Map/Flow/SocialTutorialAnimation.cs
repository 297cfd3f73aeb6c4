using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Social;

namespace Lumo.Game.Map;

/// <summary>
/// Leads a player who can join a team for the first time to the teams. It comes last, so that nothing covers what the player
/// finds there. A player for whom the connection breaks is led there again.
/// </summary>
public sealed class SocialTutorialAnimation(MapManager map) : MapAnimation
{
    /// <summary>The game has often not connected yet when everything else has been shown.</summary>
    private const float Patience = 2;

    private static bool CanJoin => SocialHelper.Instance?.State == SocialState.NotJoinedToAnyTeam;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (!SocialSession.Exists || !MapTutorial.ShouldDisplaySocialTutorial()) yield break;
        var latest = Time.Seconds + Patience;
        yield return Wait.While(() => SocialHelper.Instance?.State == SocialState.Loading && Time.Seconds < latest);
        if (!CanJoin) yield break;

        Status = true;
        SetClicks(true);
        var found = false;
        var sheet = BuildSheet(() => found = true);
        while (CanJoin && !found)
        {
            Place(sheet);
            yield return Wait.Frame;
        }
        sheet.Get<TutorialSheet>()!.FadeOut();
        if (found)
        {
            SharedSlide.GoToTeams();
            if (AbDataHelper.Instance.IsSocialTutorialABAvailable()) yield return Wait.For(StayWithTeams());
            if (CanJoin) MapLessons.Complete(MapLessons.KeySocial);
        }
        SetClicks(false);
    }

    /// <summary>Until the player has a team, has asked for one, or would rather see something else.</summary>
    private IEnumerator<Wait> StayWithTeams()
    {
        map.Container.Tabs.Focus(SharedSlide.Slide);
        var join = SocialHelper.Instance!.Join;
        yield return Wait.While(() => CanJoin && join.Refusal != SocialErrorNo.Pending && map.Container.CurrentSlideNo == SharedSlide.Slide);
        map.Container.Tabs.Focus(null);
    }

    /// <summary>Only the tab of the teams stays in the light.</summary>
    private static SceneObject BuildSheet(Action tapped)
    {
        Vector2 tab = new(1.4f, 1.1f);
        var sheet = TutorialLook.Sheet(new(0, 0, MapTutorial.Near), static () => { },
        [
            new SceneObject("Tab", z: -0.5f, tag: SpriteButtonListener.SpriteButtonDialogTag)
            {
                new Hole(tab.X, tab.Y), new Collider(tab.X, tab.Y), new EventBasedButton(tapped),
                TutorialLook.Pointer(new(0, 0.8f), scale: 0.8f),
            },
            new SceneObject("Message", at: new(0, 3.2f), scale: MapTutorial.WordsScale) { TutorialLook.Words(Localization.Get(Term.Tutorial_Social), default, null) },
        ]).Object;
        sheet.AnswerOnMap();
        return sheet;
    }

    /// <summary>The window may change its shape at any time.</summary>
    private void Place(SceneObject sheet)
    {
        var tab = map.Container.Tabs[SharedSlide.Slide].Position;
        sheet.LocalScale = new Vector3(ScreenAnchor.Scale);
        sheet.LocalPosition = sheet.LocalPosition with { Y = tab.Y };
        sheet.Children[0].LocalPosition = sheet.Children[0].LocalPosition with { X = tab.X / ScreenAnchor.Scale };
    }
}
