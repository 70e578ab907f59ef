namespace Cubegrove.Game.Events;

/// <summary>Shown after the first level won in a race: the player takes part now, and gets unlimited lives for some time.</summary>
public sealed class CupRaceLife30Window() : RevealWindow("CupTittle",
    new Picture("cup-race/podium") { Width = 560 },
    new Picture("zvq_heart_Infinite") { Width = 130 }.With(
        Label(Violet, size: Huge).Show(GameUtils.FormatMinutes(CupRaceManager.FreeMinutes)).At(Bottom, over: 20)),
    new Text(Styles.Label(Violet, Large)) { Lines = 3, Width = 560 }.Localise("CupRaceStartedDesc", CupRaceManager.FreeMinutes));
