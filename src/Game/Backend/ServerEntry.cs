namespace Cubegrove.Game.Backend;

/// <summary>Address of the game's servers, provided by the program. Without one the game is played offline.</summary>
/// <param name="Network">Creates a handler that replaces the network, or null to use the network.</param>
public sealed record ServerEntry(Uri Address, Func<HttpMessageHandler>? Network = null);
