using System.Text.Json;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;

namespace Lumo.Game.Backend;

/// <summary>
/// Some players get a somewhat different game, to see which one is liked better. A service says in which tests the player
/// takes part. The variant of a test comes at once, or waits until the player has won a certain level.
/// </summary>
public static class KovoAB
{
    private static readonly JsonSerializerOptions Format = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    private static ServiceAddresses Services => ServiceAddresses.Current;

    private static bool Exists => Services is { Variants.Length: > 0, VariantsKey.Length: > 0 };

    /// <summary>Asks for the tests of a player who has an account.</summary>
    public static void FetchABTests()
    {
        var player = UserIdHelper.Instance.UserId;
        if (!Exists || player == 0 || !ServiceAddresses.CanReach(Services.Variants)) return;
        var parameters = JsonSerializer.Serialize(new { api_key = Services.VariantsKey, uid = player.ToString() });
        var question = $"/api/v1/?jsonrpc=2.0&method=AB.getTests&id=mcc2&params={Uri.EscapeDataString(parameters)}";
        new HttpRequest(HttpMethod.Get, Services.Variants.TrimEnd('/') + question, ConsumeRaw)
        {
            ConnectTimeout = VariantProcessor.Timeout,
            Timeout = VariantProcessor.Timeout,
            Headers = { ["Accept"] = "application/json" },
        }.Send();
    }

    /// <summary>Brings the variants that have waited for the level that the player has won last.</summary>
    public static void ProcessWaitingABList()
    {
        if (!Exists || AbDataHelper.Instance.ReadValue(AbDataHelper.KeyWaitingABList) is not { } stored) return;
        OrComplain(() =>
        {
            var waiting = JsonSerializer.Deserialize<List<AbTest>>(Convert.FromBase64String(stored), Format)!;
            var due = waiting.FindAll(static test => test.ExecutionLevel == LevelHelper.Instance.GetHighestLevelUserWon());
            if (due.Count == 0) return;
            due.ForEach(VariantProcessor.ProcessVariant);
            UpdateWaitingABList(waiting.FindAll(test => !due.Contains(test)));
        });
    }

    private static void ConsumeRaw(HttpRequest request, HttpResponse? response)
    {
        if (response is { IsSuccess: true }) OrComplain(() => Consume(JsonSerializer.Deserialize<Answer>(response.Text, Format)?.Result ?? []));
    }

    private static void Consume(IReadOnlyList<AbTest> tests)
    {
        var reached = LevelHelper.Instance.GetHighestLevelUserWon();
        List<AbTest> waiting = [];
        foreach (var test in tests.Where(static test => test.AreAllConditionsMet()))
            if (test.ExecutionLevel < 1) VariantProcessor.ProcessVariant(test);
            else if (test.ExecutionLevel > reached + 1) waiting.Add(test);
        if (waiting.Count > 0) UpdateWaitingABList(waiting);
    }

    /// <summary>The service may send anything. What makes no sense ends the work on its tests, and nothing else.</summary>
    private static void OrComplain(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e)
        {
            LogManager.Error(LogTags.AbTesting, "The tests that the player takes part in make no sense. {0}", e.Message);
        }
    }

    private static void UpdateWaitingABList(IReadOnlyList<AbTest> tests)
    {
        if (tests.Count == 0) AbDataHelper.Instance.DeleteValue(AbDataHelper.KeyWaitingABList);
        else AbDataHelper.Instance.WriteValue(AbDataHelper.KeyWaitingABList, Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(tests, Format)));
    }

    private sealed record Answer(IReadOnlyList<AbTest>? Result = null);
}
