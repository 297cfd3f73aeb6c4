using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Start;
using Lumo.Game.Tries;

namespace Lumo.Game.Tests.Core;

public class LeaveGameTests : DialogStage
{
    public LeaveGameTests() => LeaveGameDialog.Install();

    [Fact]
    public void The_game_asks_before_it_ends()
    {
        PressEscape();
        Seconds(0.5);
        Assert.IsType<LeaveGameDialog>(DialogManager.Instance.GetActiveDialog());
        PressEscape();
        Assert.Null(DialogManager.Instance.GetActiveDialog());

        World.AskToClose();
        Seconds(0.5);
        var dialog = DialogManager.Instance.GetActiveDialog()!.Object;
        Tap(ButtonOf(dialog, Term.LeaveGameNo));
        Assert.False(World.ExitRequested || DialogManager.Instance.AreThereActiveDialogs);

        World.AskToClose();
        Seconds(0.5);
        Tap(ButtonOf(DialogManager.Instance.GetActiveDialog()!.Object, Term.LeaveGameYes));
        Assert.True(World.ExitRequested);
    }

    [Fact]
    public void Escape_ends_typing_first_and_nobody_types_behind_a_dialog()
    {
        var field = InputBox.Build(Term.ChatHint, new(0, 5), new(4, 1), 20);
        field.Object.Enter();
        Step();
        field.Focus();
        PressEscape();
        Assert.False(field.Focused || DialogManager.Instance.AreThereActiveDialogs);

        field.Focus();
        World.AskToClose();
        World.Input.Type("lost");
        Step();
        // it belongs to a page, so a tap doesn't bring the keys back to it
        field.Object.Tag = SpriteButtonListener.SpriteButtonTag;
        Tap(field.Object);
        World.Input.Type("lost");
        Step();
        Assert.Equal("", field.Value);
    }

    [Fact]
    public void A_player_who_closes_the_window_twice_is_not_held_back()
    {
        World.AskToClose();
        Assert.False(World.ExitRequested);
        World.AskToClose();
        Assert.True(World.ExitRequested);
    }

    [Fact]
    public void In_a_level_the_question_says_what_leaving_costs()
    {
        InventoryHelper.Instance.SetInitialValues();
        LevelTry.Begin();
        World.AskToClose();
        Assert.Contains(DialogManager.Instance.GetActiveDialog()!.Object.CollectBelow<Text>(), static text => text.Words == "You will lose a life!");
    }

    /// <summary>The loading screen still covers the board.</summary>
    [Fact]
    public void Whom_nothing_can_ask_loses_no_life_by_leaving()
    {
        InventoryHelper.Instance.SetInitialValues();
        LevelTry.Begin();
        SpriteButtonListener.Instance!.ScreenLockedByNative = true;
        World.AskToClose();
        Assert.Equal((true, LifeStatusHelper.MaximumLifes), (World.ExitRequested, LifeStatusHelper.Instance.GetNumberOfLives()));
    }

    [Fact]
    public void A_notice_instead_of_the_game_ends_the_program_once_it_is_read()
    {
        World.Scenes.Load("scene");
        Step(2);
        NoticeScene.Build("Why there is no game");
        Seconds(0.5);
        var notice = DialogManager.Instance.GetActiveDialog()!.Object;
        Assert.Contains(notice.CollectBelow<Text>(), static text => text.Words == "Why there is no game");
        Assert.False(World.ExitRequested);
        Tap(ButtonOf(notice, Term.OK));
        Assert.True(World.ExitRequested);
    }

    private static Vector2 ButtonOf(SceneObject dialog, string term) => dialog.FindBelow("Button " + term)!.ToWorld(Vector2.Zero);
}
