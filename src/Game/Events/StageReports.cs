using System.Text.Json.Nodes;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Reports to analytics how players progress through the stages of an event: how often they open its window each day, and how many days
/// each stage takes.
/// </summary>
/// <param name="startKey">Key under which the beginning of the current stage is saved.</param>
/// <param name="showings">Counts how often the window was opened today; null if that isn't reported.</param>
public sealed class StageReports(string startKey, ShowCounter? showings = null)
{
    readonly Saved<DateTime> startTime = new(startKey);

    /// <summary>Called when the event begins.</summary>
    public void Clear()
    {
        showings?.Clear();
        BeginStage();
    }

    public void BeginDay() => showings?.BeginDay();
    public void BeginStage() => startTime.Value = Clock.Now;

    /// <param name="stage">Zero-based index, as in the methods below.</param>
    public void OnShown(int stage) => Tell("show", stage, new() { ["UI_showTimeToday"] = showings?.Add() });
    public void OnFinished(int stage) => Tell("finish", stage + 1, new()
    {
        ["UI_showTimeToday"] = showings?.Count ?? 0,
        ["winLevel_spendTime"] = (Clock.Now - startTime).Days + 1,
    });
    public void OnClaimed(int stage) => Tell("rewards", stage + 1, []);

    static void Tell(string what, int stage, JsonObject facts)
    {
        facts["winLevel_stage"] = stage;
        AnalyticsSdkBridge.TrackEvent($"winLevel_{what}", facts);
    }
}
