namespace Cubegrove.Game.Events;

/// <summary>Says what crowns are good for, and nothing more.</summary>
public sealed class PushLvTipWindow_2() : ReadingWindow("MysteriousTreasure", "Continue", Paragraph("pushlvText2", Large));
