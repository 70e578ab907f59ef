namespace Cubegrove.Game.Shop;

/// <summary>Keeps the player's fingers from the game until the store has answered. The device covers the game itself, so nothing opens it.</summary>
public sealed class BuyBlockWindow : WindowBase
{
    public BuyBlockWindow() => FillStage(new Darkness());

    protected override void OnShown() => IsBlocked = true;
}
