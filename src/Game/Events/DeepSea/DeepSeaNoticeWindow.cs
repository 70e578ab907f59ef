namespace Cubegrove.Game.Events;

/// <summary>For who comes while the turtle doesn't dive.</summary>
public sealed class DeepSeaNoticeWindow() : NoticeWindow("DeepSeaTreasure", "DeepSeaTreasureDesc", "deep-sea/diver", DeepSeaManager.Dates);
