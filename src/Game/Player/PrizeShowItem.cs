namespace Cubegrove.Game.Player;

/// <summary>Something that the player just got, as the reward pop-up shows it.</summary>
/// <param name="Index">Its place in the prizes of whoever shows it.</param>
public sealed record PrizeShowItem(int Index, PrizeKind Kind, int Count, string IconName, string CountText)
{
    /// <summary>Shown in place of the count.</summary>
    public string Label { get; init; } = "";
}
