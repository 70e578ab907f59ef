using System.Text.Json.Nodes;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Reports to analytics how players progress through the stages of an event: how often they open its window each day, and how many days
/// each stage takes.
/// </summary>
/// <param name="startKey">Key under which the time is saved at which the current stage began.</param>
/// <param name="showCounter">Counts how often the window was opened today; null if that isn't reported.</param>
public sealed class StageReports(string startKey, ShowCounter? showCounter = null)
{
    readonly Saved<DateTime> startTime = new(startKey);

    /// <summary>Called when the event begins.</summary>
    public void Clear()
    {
        showCounter?.Clear();
        BeginStage();
    }

    public void BeginDay() => showCounter?.BeginDay();
    public void BeginStage() => startTime.Value = Clock.Now;

    /// <param name="stage">Zero-based index, as in the methods below.</param>
    public void OnShown(int stage) => Report("show", stage, new() { ["UI_showTimeToday"] = showCounter?.Add() });
    public void OnFinished(int stage) => Report("finish", stage + 1, new()
    {
        ["UI_showTimeToday"] = showCounter?.Count ?? 0,
        ["winLevel_spendTime"] = (Clock.Now - startTime).Days + 1,
    });
    public void OnClaimed(int stage) => Report("rewards", stage + 1, []);

    static void Report(string what, int stage, JsonObject parameters)
    {
        parameters["winLevel_stage"] = stage;
        AnalyticsSdkBridge.TrackEvent($"winLevel_{what}", parameters);
    }
}
