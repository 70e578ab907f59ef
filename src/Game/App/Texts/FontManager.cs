using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.App;

/// <summary>The game's four fonts by name. What a window shows takes its letters from its style and needs none of them.</summary>
public sealed class FontManager
{
    public static FontManager Instance => RunningGame.Get<FontManager>();

    public Hand mFRAMD => Hand.Plain;
    public Hand mFRAMDIT => Hand.Plain;
    public Hand mARIAL => Hand.Plain;
    /// <summary>English texts, and numbers in every language.</summary>
    public Hand mPoet => Hand.Round;
}
