namespace Cubegrove.Game.Tutorials;

/// <summary>The window that shows what a guide file says.</summary>
public interface IShowsGuideFile
{
    void Setup(GuideFileRecord guide);
}
