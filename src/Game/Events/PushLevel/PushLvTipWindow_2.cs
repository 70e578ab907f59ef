namespace Cubegrove.Game.Events;

/// <summary>Explains in one paragraph which free bombs crowns bring.</summary>
public sealed class PushLvTipWindow_2() : ReadingWindow("MysteriousTreasure", "Continue", Paragraph("pushlvText2", Large));
