using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.App;

/// <summary>Text in the player's language, and the font for it.</summary>
public sealed record LocalizedText(string text, FontStyle font);
