namespace Cubegrove.Game.Backend;

/// <summary>Where the game's servers are. The program provides it; a game without one plays alone.</summary>
/// <param name="Network">Leads there in another way than over the network.</param>
public sealed record ServerEntry(Uri Address, Func<HttpMessageHandler>? Network = null);
