using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.App;

/// <summary>The game's four fonts by name. Windows don't need them: their texts have a style that includes the font.</summary>
public sealed class FontManager
{
    public static FontManager Instance => RunningGame.Get<FontManager>();

    public Hand mFRAMD => Hand.Plain;
    public Hand mFRAMDIT => Hand.Plain;
    public Hand mARIAL => Hand.Plain;
    /// <summary>Font of English texts, and of numbers in every language.</summary>
    public Hand mPoet => Hand.Round;
}
