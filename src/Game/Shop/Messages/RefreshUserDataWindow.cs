namespace Cubegrove.Game.Shop;

/// <summary>A server knew more of the player than this device: it has taken that over.</summary>
public sealed class RefreshUserDataWindow : TipWindow
{
    public RefreshUserDataWindow() : base("ProgressUpdated", "ProgressUpdatedDesc", "OK") => AddFriend();
}
