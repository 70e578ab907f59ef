using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>What the game runs on, and what ships with it.</summary>
partial class GameUtils
{
    public static bool IsIosPlatform() => RunningGame.Provided<IHostDevice>().IsIos;
    public static bool HasInternet() => RunningGame.Provided<IHostDevice>().IsNetworkReachable;

    /// <summary>A table of content/config, this platform's own if there is one.</summary>
    public static string? LoadPlatformResource(string folder, string name) =>
        ReadConfig($"{folder}/{(IsIosPlatform() ? "ios" : "android")}/{name}.json") ?? ReadConfig($"{folder}/{name}.json");

    /// <summary>A file of content/config, if it is there.</summary>
    public static string? ReadConfig(string file)
    {
        var path = Path.Join(RunningGame.Current.AssetFolder, "config", file);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    /// <summary>Whole seconds since 1970. A date that does not say that it is UTC is the player's own.</summary>
    public static long ToUnixSeconds(DateTime date)
    {
        var offset = date.Kind == DateTimeKind.Utc ? TimeSpan.Zero : Clock.Zone.GetUtcOffset(date);
        return (long)(date - DateTime.UnixEpoch - offset).TotalSeconds;
    }
}
