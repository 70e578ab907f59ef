namespace Cubegrove.Game.Shop;

/// <summary>Tells the player that progress from a server was loaded.</summary>
public sealed class RefreshUserDataWindow : TipWindow
{
    public RefreshUserDataWindow() : base("ProgressUpdated", "ProgressUpdatedDesc", "OK") => AddPip();
}
