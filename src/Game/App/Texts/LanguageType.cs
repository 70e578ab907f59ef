namespace Cubegrove.Game.App;

/// <summary>Languages in the order of the text table. Their numbers are saved, their names are sent to analytics.</summary>
public enum LanguageType { English, SimplifiedChinese, ChineseTraditional, French, German, Russian, Italian, Spanish, Japanese, Korean }
