using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.App;

/// <summary>The game's four fonts by name. Windows don't need them: their texts have a style that includes the font.</summary>
public sealed class FontManager
{
    public static FontManager Instance => RunningGame.Get<FontManager>();

    public FontStyle mFRAMD => FontStyle.Plain;
    public FontStyle mFRAMDIT => FontStyle.Plain;
    public FontStyle mARIAL => FontStyle.Plain;
    /// <summary>Font of English texts, and of numbers in every language.</summary>
    public FontStyle mPoet => FontStyle.Round;
}
