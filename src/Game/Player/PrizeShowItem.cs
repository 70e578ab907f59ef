namespace Cubegrove.Game.Player;

/// <summary>An item that the player has just received, as the reward pop-up shows it.</summary>
/// <param name="Index">Index of the item among the prizes of the window that gave it.</param>
public sealed record PrizeShowItem(int Index, PrizeKind Kind, int Count, string IconName, string CountText)
{
    /// <summary>Text to show instead of "×" and the count, such as a time; empty to show the count.</summary>
    public string Label { get; init; } = "";
}
