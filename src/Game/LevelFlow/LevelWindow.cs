using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Base of the windows before and after a level. A badge and the colour of the title ribbon show the level's difficulty.</summary>
public abstract class LevelWindow : WindowBase
{
    protected readonly HardBadge mHard = new();

    protected LevelWindow(string title = "") : base(title) { }

    protected void ShowLevel(LevelInfo level, Text name)
    {
        HasTitle = true;
        SayName(name, level);
        ShowDifficulty(level.difficulty);
    }

    protected void ShowDifficulty(LevelDifficulty difficulty)
    {
        mHard.Show(difficulty);
        mRibbon.Image = Festivals.Instance.VersionOf(difficulty switch
        {
            LevelDifficulty.hard => "ui/ribbon-violet",
            LevelDifficulty.veryHard => "ui/ribbon-orange",
            _ => "ui/ribbon-red",
        });
    }

    static void SayName(Text name, LevelInfo level)
    {
        if (level.isClearanceCopy) name.Localise("Round", ClearanceManager.Instance.Round + 1);
        else name.Localise("Level", level.displayName);
    }
}
