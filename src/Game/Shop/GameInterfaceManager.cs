using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Takes what the phone has to say. Its messages have a name and one text each.</summary>
public sealed partial class GameInterfaceManager
{
    public static GameInterfaceManager Instance => RunningGame.Get<GameInterfaceManager>();

    /// <summary>Whether a player who has won nothing yet goes straight into the first level.</summary>
    public bool EntersFirstLevel { get; private set; } = true;

    /// <summary>A text that can't be read spoils its own message, not the next one.</summary>
    public void Receive(string message, string text)
    {
        try { Take(message, text); }
        catch (Exception error) { Log.Error($"{message}: {error.Message}"); }
    }

    void Take(string message, string text)
    {
        switch (message)
        {
            case "BuyCoinsOk_CallBack": BuyCoinsOk_CallBack(text); break;
            case "PlayVideoComplete": PlayVideoComplete(text); break;
            case "ShowVideo_Num_Add": ShowVideo_Num_Add(text); break;
            case "ChaPing_Num_Add": ChaPing_Num_Add(text); break;
            case "DontEnterFirstLv": EntersFirstLevel = false; break;
            case "SetCrashCustomKey": SetCrashCustomKey(text); break;
            default: Log.Error($"Nobody takes the message {message}."); break;
        }
    }

    /// <summary>"key|value"</summary>
    static void SetCrashCustomKey(string text)
    {
        if (text.Split('|') is [var key, var value]) ServiceSdkManager.Instance.SetCrashKey(key, value);
    }
}
