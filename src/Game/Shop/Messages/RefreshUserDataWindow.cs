namespace Cubegrove.Game.Shop;

/// <summary>Tells the player that progress from a server was added to that on the device.</summary>
public sealed class RefreshUserDataWindow : TipWindow
{
    public RefreshUserDataWindow() : base("ProgressUpdated", "ProgressUpdatedDesc", "OK") => AddFriend();
}
