using Cubegrove.BackendSdk;
namespace Cubegrove.Server;

/// <summary>What goes back to a game, whichever way.</summary>
/// <param name="Head">Stands before the body.</param>
public sealed record Reply(byte[] Body, string Type = Wire.ContentType, params (string Name, string Value)[] Head);
