using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>The game's pages on the web, opened in the player's browser, and its mailbox. Their addresses stand in content/config/Pages.json.</summary>
public static class AppPages
{
    public static void OpenPrivacy() => Open("privacy");
    public static void OpenTerms() => Open("terms");
    public static void OpenStore() => Open("store");
    public static void OpenFollow() => Open("follow");
    public static void OpenMail() => Open("mail");

    static void Open(string page)
    {
        if (JsonNode.Parse(GameUtils.ReadConfig("Pages.json") ?? "{}")?[page] is { } address) RunningGame.Provided<IHostDevice>().OpenPage($"{address}");
    }
}
