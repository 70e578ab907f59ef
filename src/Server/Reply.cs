using Cubegrove.BackendSdk;
namespace Cubegrove.Server;

/// <summary>The answer to a request, no matter how it is transported.</summary>
public sealed record Reply(byte[] Body, string Type = Wire.ContentType, params (string Name, string Value)[] Headers);
