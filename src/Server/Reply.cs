using Cubegrove.BackendSdk;
namespace Cubegrove.Server;

/// <summary>The answer to a request, independent of how it is transported.</summary>
/// <param name="Head">Headers of the answer.</param>
public sealed record Reply(byte[] Body, string Type = Wire.ContentType, params (string Name, string Value)[] Head);
