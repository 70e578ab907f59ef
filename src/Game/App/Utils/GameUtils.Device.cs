using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Helper methods for the device and for configuration files.</summary>
partial class GameUtils
{
    public static bool IsIosPlatform() => RunningGame.Provided<IHostDevice>().IsIos;
    public static bool HasInternet() => RunningGame.Provided<IHostDevice>().IsNetworkReachable;

    /// <summary>Reads a table of content/config. Prefers the version for this platform, if there is one.</summary>
    public static string? LoadPlatformResource(string folder, string name) =>
        ReadConfig($"{folder}/{(IsIosPlatform() ? "ios" : "android")}/{name}.json") ?? ReadConfig($"{folder}/{name}.json");

    /// <summary>Reads a file of content/config, or returns null if it does not exist.</summary>
    public static string? ReadConfig(string file)
    {
        var path = Path.Join(RunningGame.Current.AssetFolder, "config", file);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    /// <summary>Returns the seconds since 1970. A date that is not marked as UTC is in the player's time zone.</summary>
    public static long ToUnixSeconds(DateTime date)
    {
        var offset = date.Kind == DateTimeKind.Utc ? TimeSpan.Zero : Clock.Zone.GetUtcOffset(date);
        return (long)(date - DateTime.UnixEpoch - offset).TotalSeconds;
    }
}
