namespace Cubegrove.Game.Services;

/// <summary>Counts the push notifications that brought players back. The game itself sends none.</summary>
public static class NotificationsManage
{
    /// <summary>Reports the notification with this id. Unknown ids are ignored.</summary>
    public static void OnPushOpened(string id)
    {
        var number = id switch { "1" => "one", "2" => "two", "3" => "three", _ => "" };
        if (number != "") AdjustEventTable.TrackEvent($"1_awake_push_{number}_act");
    }
}
