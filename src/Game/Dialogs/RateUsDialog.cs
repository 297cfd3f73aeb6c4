using Lumo.Game.Core.Figures;
using Lumo.Game.Data;

namespace Lumo.Game.Dialogs;

/// <summary>Asks players who have come far for a word about the game; at most once a level, and never again those who gave one.</summary>
public sealed class RateUsDialog : SimpleDialog
{
    private const string KeyRateUs = "Key_Rate_Us", KeyRateLevel = "Key_Rate_Level";

    private static readonly IReadOnlyList<int> RateLevels = [10, 26, 45, 68, 95, 113, 137, 154, 178, 205];

    private bool _hasFeedback;

    private static SimpleDbPropertyDao Properties => SimpleDbPropertyDao.Instance;

    public static void Show() => DialogManager.Instance.ShowDialog(new Template("RateUsDialog", static () => new RateUsDialog().Build()));

    /// <summary>Whether this is the moment. Without a place to rate the game there is none.</summary>
    public static bool ShouldDisplayRateUsForLevel(int level) =>
        Neighbours.Publisher.HasStorePage
        && Neighbours.Backend.IsThereConnection
        && Properties.FindValueByKey(KeyRateUs) == null
        && IsInRateLevels(level)
        && Properties.FindNumberByKey(KeyRateLevel) < level;

    /// <summary>It has been asked after this level.</summary>
    public static void RateUsDisplayedForLevel(int level)
    {
        if (IsInRateLevels(level)) Properties.UpdateOrCreateValueByKey(KeyRateLevel, level.ToString());
    }

    public void OnRateClick()
    {
        Neighbours.Publisher.OpenStorePage();
        Properties.UpdateOrCreateValueByKey(KeyRateUs, "1");
        Close();
    }

    public void OnFeedbackClick()
    {
        _hasFeedback = true;
        Close();
    }

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        if (_hasFeedback) Neighbours.Publisher.OpenFeedbackPage();
    }

    /// <summary>Beyond the list it is the second level of each episode, where the system itself can ask.</summary>
    private static bool IsInRateLevels(int level) => RateLevels.Contains(level)
        || level > RateLevels[^1] && Episodes.OfLevel(level - 1) > Episodes.OfLevel(level - 2) && HalyardNativeTools.Instance.CanShowNativeReviewPopup();

    private SceneObject Build()
    {
        OffsetY = -0.9f;
        return Kit.DialogWithFigure(this, Term.RateUs, new(Kit.PanelWidth, 7.3f), MirelleLook.BuildOnEdge(),
            Kit.Paragraph(Term.RateUsMessage, new(0, 0.95f), Inks.Dark, 4, new(5.6f, 1.2f)),
            PushButton.Build(Term.Rate, ButtonLook.Mint, new(0, -0.75f), 5, OnRateClick),
            PushButton.Build(Term.Feedback, ButtonLook.Violet, new(0, -2.35f), 5, OnFeedbackClick));
    }
}
