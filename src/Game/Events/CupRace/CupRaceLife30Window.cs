namespace Cubegrove.Game.Events;

/// <summary>The first won level of a race: the player is in it, and has unlimited lives for a while.</summary>
public sealed class CupRaceLife30Window() : RevealWindow("CupTittle",
    new Picture("cup-race/podium") { Width = 560 },
    new Picture("zvq_heart_Infinite") { Width = 130 }.With(Label(Violet, size: Huge).Show("30m").At(Bottom, over: 20)),
    new Text(Styles.Label(Violet, Large)) { Lines = 3, Width = 560 }.Say("CupRaceStartedDesc"));
