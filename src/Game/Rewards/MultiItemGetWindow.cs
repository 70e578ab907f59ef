namespace Cubegrove.Game.Rewards;

/// <summary>The pop-up that shows what the player got. It isn't written yet: nothing opens, and whoever waits for its end goes on.</summary>
public static class MultiItemGetWindow
{
    public static void Open(IReadOnlyList<PrizeShowItem> items, int coinsBefore, Action? onClose = null) => onClose?.Invoke();
}
