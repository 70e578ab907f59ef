namespace Cubegrove.Game.Services;

/// <summary>Reports when a push notification has brought the player back. The game itself doesn't send notifications.</summary>
public static class NotificationsManage
{
    /// <summary>Called when the player has opened a notification. Unknown ids are ignored.</summary>
    public static void OnPushOpened(string id)
    {
        var number = id switch { "1" => "one", "2" => "two", "3" => "three", _ => "" };
        if (number != "") AdjustEventTable.TrackEvent($"1_awake_push_{number}_act");
    }
}
