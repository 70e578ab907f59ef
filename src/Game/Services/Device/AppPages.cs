using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>
/// Opens the game's web pages and support mail. Their addresses are in content/config/Pages.json; a page can also be a file beside it.
/// </summary>
public static class AppPages
{
    public static void OpenPrivacy() => Open("privacy");
    public static void OpenTerms() => Open("terms");
    public static void OpenStore() => Open("store");
    public static void OpenFollow() => Open("follow");
    public static void OpenMail() => Open("mail");

    static void Open(string page)
    {
        var addresses = JsonNode.Parse(GameUtils.ReadConfig("Pages.json") ?? "{}");
        if ($"{addresses?[page]}" is not { Length: > 0 } address) return;
        var folder = new Uri(Path.Join(Path.GetFullPath(RunningGame.Current.AssetFolder), "config/"));
        RunningGame.Provided<IHostDevice>().OpenPage(new Uri(folder, address).AbsoluteUri);
    }
}
