namespace Cubegrove.Game.Events;

/// <summary>Runs on the days on which the event is announced.</summary>
public sealed class DeepSeaNoticeManager() : NoticeManager(
    "DeepSeaNoticeManager", new("veko_DeepSeaNotice_2021_10_18_to_10_24", new(2021, 10, 18), new(2021, 10, 24)), prefix: "veko");

/// <summary>Explains the event to players who tap it while no dive can be started.</summary>
public sealed class DeepSeaNoticeWindow() : NoticeWindow(
    "DeepSeaTreasure", "DeepSeaTreasureDesc", "deep-sea/diver", DeepSeaManager.Instance.Days)
{
    protected override void OnShown() => RunningGame.Get<DeepSeaNoticeManager>().AddShowing();
}
