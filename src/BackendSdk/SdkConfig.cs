using System.Text.Json;
namespace Cubegrove.BackendSdk;

/// <summary>The address of the servers, and the details about the program that are sent with requests.</summary>
public sealed record SdkConfig
{
    /// <summary>Address of the server, for example "http://127.0.0.1:8080".</summary>
    public required Uri Server { get; init; }
    public TimeSpan TimeLimit { get; init; } = TimeSpan.FromSeconds(15);

    public string ProjectId { get; init; } = "Quobix";
    public int PlatformId { get; init; } = 2;
    public int ChannelId { get; init; } = 1;
    public string Version { get; init; } = "";
    public string Country { get; init; } = "";
    /// <summary>The servers expect the country code here, too.</summary>
    public string Language => Country;
    public string UserCategory { get; init; } = "A";
    public string Origin { get; init; } = "default";
    public string Campaign { get; init; } = "campaign_1";

    /// <summary>Details that are sent with every analytics event. The server expects the user category without quotes.</summary>
    public string BaseLabel => "{" + string.Join(',',
        $"\"version\":{Quoted(Version)}",
        $"\"platform\":{PlatformId}",
        $"\"userCategory\":{UserCategory}",
        $"\"country\":{Quoted(Country)}",
        $"\"origin\":{Quoted(Origin)}",
        $"\"campaign\":{Quoted(Campaign)}") + "}";

    static string Quoted(string text) => JsonSerializer.Serialize(text);
}
