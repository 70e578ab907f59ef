namespace Cubegrove.Game.Services;

/// <summary>
/// The phone around the game. It is called by name and answers such calls at once; whatever takes time comes back
/// as a message to <see cref="Shop.GameInterfaceManager"/>, in a later step and never inside the call.
/// </summary>
public interface IHostDevice
{
    /// <summary>Without a phone nothing can be bought, watched or reported.</summary>
    bool IsAttached { get; }
    /// <summary>It is the phone with the other store: some features look different there.</summary>
    bool IsIos { get; }
    /// <summary>Like "de-DE" or "zh-Hant-TW".</summary>
    string SystemLanguage { get; }
    bool IsNetworkReachable { get; }
    bool CanVibrate { get; }

    IAdSdk Ads { get; }
    IServiceSdk Services { get; }

    void Call(string hostClass, string method, params object[] arguments);
    string CallText(string hostClass, string method, params object[] arguments);
    int CallInt(string hostClass, string method, params object[] arguments);

    /// <summary>Shortly: 0 is small, 1 is big.</summary>
    void Vibrate(int kind);
    /// <summary>Shows a page in the player's browser, or begins a letter: "mailto:…".</summary>
    void OpenPage(string address);
}
