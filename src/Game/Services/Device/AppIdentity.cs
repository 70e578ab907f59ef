namespace Cubegrove.Game.Services;

/// <summary>Identifiers under which phones, stores and servers know the program.</summary>
public static class AppIdentity
{
    public const string Package = "com.cubegrove.game";
    public const string DevelopmentPackage = "com.cubegrove.game.dev";

    /// <summary>Increases with every release.</summary>
    public const int VersionCode = 157;
}
