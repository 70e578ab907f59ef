namespace Cubegrove.Game.Events;

/// <summary>Explains what crowns are good for.</summary>
public sealed class PushLvTipWindow_2() : ReadingWindow("MysteriousTreasure", "Continue", Paragraph("pushlvText2", Large));
