namespace Cubegrove.Game.Services;

/// <summary>Counts the messages of the phone that brought a player back. The game itself sends none.</summary>
public static class NotificationsManage
{
    /// <summary>An id that nobody knows counts nothing.</summary>
    public static void OnPushOpened(string id)
    {
        var number = id switch { "1" => "one", "2" => "two", "3" => "three", _ => "" };
        if (number != "") AdjustEventTable.TrackEvent($"1_awake_push_{number}_act");
    }
}
