using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.App;

/// <summary>A text in the player's language and the letters it goes with.</summary>
public sealed record LocalizedText(string text, Hand font);
