namespace Cubegrove.Game.Events;

/// <summary>Whether players are told that the turtle will dive.</summary>
public sealed class DeepSeaNoticeManager() : NoticeManager("DeepSeaNoticeManager", new("veko_DeepSeaNotice_2021_10_18_to_10_24", new(2021, 10, 18), new(2021, 10, 24)), prefix: "veko");

/// <summary>For who comes while the turtle doesn't dive.</summary>
public sealed class DeepSeaNoticeWindow() : NoticeWindow("DeepSeaTreasure", "DeepSeaTreasureDesc", "deep-sea/diver", DeepSeaManager.Instance.Days)
{
    protected override void OnShown() => RunningGame.Get<DeepSeaNoticeManager>().CountShowing();
}
