namespace Cubegrove.Game.Events;

/// <summary>Base of the windows that explain the rules of the Christmas and the New Year party.</summary>
public abstract class AnniversaryDetailWindow(string title, AnniversaryManager party) : ReadingWindow(
    title, "Continue",
    Rule(party.Target, "Anniversary2022Detail_1"),
    Rule("ui/star", "Anniversary2022Detail_2"),
    Rule("daily/gift-1", "Anniversary2022Detail_3"),
    Rule("zvq_shopItem_Double", "Anniversary2022Detail_4"));

public sealed class Anniversary2022DetailWindow() : AnniversaryDetailWindow("CrazyChrismas", Anniversary2022Manager.Instance);

public sealed class Anniversary2022DetailWindow_NewYear_2023() : AnniversaryDetailWindow(
    "CrazyNewYear", Anniversary2022NewYear2023Manager.Instance);
