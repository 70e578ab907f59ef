namespace Cubegrove.Game.App;

/// <summary>The languages in the order of the text table. The numbers are saved, the names go to the statistics.</summary>
public enum LanguageType { English, SimplifiedChinese, ChineseTraditional, French, German, Russian, Italian, Spanish, Japanese, Korean }
