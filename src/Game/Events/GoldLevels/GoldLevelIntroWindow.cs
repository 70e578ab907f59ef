namespace Cubegrove.Game.Events;

/// <summary>Told of the two weeks full of gold levels.</summary>
public sealed class GoldLevelIntroWindow() : NoticeWindow("GoldLevelTitle", "GoldLevelDesc", "ui/coins-4", "6.28~7.11");
