namespace Cubegrove.Game.Services;

/// <summary>
/// The phone on which the game runs, also called the host. Its functions are called by name and return at once. Results that take time
/// arrive in a later step, as messages to <see cref="Shop.GameInterfaceManager"/>.
/// </summary>
public interface IHostDevice
{
    /// <summary>True if there is a phone. Without one, nothing can be bought, watched or reported.</summary>
    bool IsAttached { get; }
    /// <summary>True on iOS, where some features look different.</summary>
    bool IsIos { get; }
    /// <summary>Language tag of the system, such as "de-DE" or "zh-Hant-TW".</summary>
    string SystemLanguage { get; }
    bool IsNetworkReachable { get; }
    bool CanVibrate { get; }

    IAdSdk Ads { get; }
    IServiceSdk Services { get; }

    void Call(string hostClass, string method, params object[] arguments);
    string CallText(string hostClass, string method, params object[] arguments);
    int CallInt(string hostClass, string method, params object[] arguments);

    /// <summary>Vibrates briefly: 0 is weak, 1 is strong.</summary>
    void Vibrate(int kind);
    /// <summary>Opens an address in the player's browser, or a new mail for an address that begins with "mailto:".</summary>
    void OpenPage(string address);
}
