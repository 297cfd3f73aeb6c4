using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Reports;

/// <summary>How the levels are played.</summary>
public static class LevelReports
{
    public static Report Start(Level level) => Report.Of("LevelStart", Report.NextLevel, level.Request.StartType, level.Name, Payload.InLevel(
        ("device_model", RuntimeInformation.OSArchitecture.ToString()),
        ("os_version", RuntimeInformation.OSDescription.Split('(')[0]),
        ("number_of_inbox_lives", Report.Text(InboxDAO.Instance.GetCount())),
        Payload.Inventory(),
        ("crown", Neighbours.Events.ReportedCrowns.Now)), level.LevelNo);

    /// <param name="result">The stars, 0 for a loss, -1 for a player who gave up.</param>
    /// <param name="levelMax">The level that the player has come to.</param>
    public static Report End(Level level, int result, int levelMax)
    {
        var meter = level.CurrentLevelBuilder.FPSMeter;
        var data = Payload.InLevel(
            ("user_id", Report.Player),
            ("level", level.Request.IsStage ? -level.LevelNo : level.LevelNo),
            ("level_max", levelMax),
            ("level_name", level.Name),
            ("number_of_ego_shown", level.EgoDialogIndex),
            ("result", result),
            ("user_score", level.Score),
            ("moves_given", level.LevelMoves),
            // what is left after a win is played out by itself
            ("moves_made", level.LevelWon ? level.MaximumMovesAllowed - level.MovesLeftBeforeWin : level.MovesUserPerformed),
            ("duration", level.StartTime == 0 ? 0 : (int)(Time.Running - level.StartTime)),
            ("min_fps", Text(meter.MinimumFps)),
            ("avg_fps", Text(meter.AverageFps)),
            ("max_fps", Text(meter.MaximumFps)),
            ("under_50_fps", meter.SpikeCount),
            ("data", new JsonObject { ["inventory"] = Payload.Inventory().Value, ["online"] = Payload.Online, ["crown"] = Neighbours.Events.ReportedCrowns.Before }));
        data.Remove("online");
        return new Report(Report.Custom, null, null, "level_end", null, null, data);
    }

    public static Report BoosterUse(InventoryItemType booster) => Report.Of("BoosterUse", Report.NextLevel, booster.ToString(),
        LevelBuilder.ActiveLevel?.Name ?? "", Payload.InLevel(Payload.Inventory()), LevelBuilder.CurrentLevelNo);

    private static string Text(float rate) => rate.ToString("0.#");
}
