using System.Text.Json.Nodes;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>Tells analytics how players get on with an event that collects something, stage after stage: how often they look at it a day, and how long each stage takes.</summary>
/// <param name="startKey">Remembers when the stage began.</param>
public sealed class StageReports(string startKey, Showings? showings = null)
{
    readonly Saved<DateTime> startTime = new(startKey);

    /// <summary>The event begins anew.</summary>
    public void Clear()
    {
        showings?.Clear();
        BeginStage();
    }

    public void BeginDay() => showings?.BeginDay();
    public void BeginStage() => startTime.Value = Clock.Now;

    /// <param name="stage">Counts from 0, as all stages do.</param>
    public void OnShown(int stage) => Tell("show", stage, new() { ["UI_showTimeToday"] = showings?.Add() });
    public void OnFinished(int stage) => Tell("finish", stage + 1, new() { ["UI_showTimeToday"] = showings?.Count ?? 0, ["winLevel_spendTime"] = (Clock.Now - startTime).Days + 1 });
    public void OnClaimed(int stage) => Tell("rewards", stage + 1, []);

    static void Tell(string what, int stage, JsonObject facts)
    {
        facts["winLevel_stage"] = stage;
        AnalyticsSdkBridge.TrackEvent($"winLevel_{what}", facts);
    }
}
