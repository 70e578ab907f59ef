namespace Cubegrove.Game.Shop;

/// <summary>
/// Blocks the game until the store has answered. Nothing opens this window yet, because the device shows its own window over the game.
/// </summary>
public sealed class BuyBlockWindow : WindowBase
{
    public BuyBlockWindow() => FillStage(new Darkness());

    protected override void OnShown() => IsBlocked = true;
}
