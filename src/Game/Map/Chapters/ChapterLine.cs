using Cubegrove.Game.Board;
namespace Cubegrove.Game.Map;

/// <summary>Line of the chapter list. Shows either a chapter, or five levels of the open chapter.</summary>
public sealed partial class ChapterLine : Node
{
    public const int PerLine = 5;

    ChapterRecord chapter;
    Action<ChapterRecord> onTapped = static _ => { };

    protected override void OnCreated()
    {
        ButtonListener.Get(mBG_Normal, scaleOnPress: false).onClick = _ =>
        {
            PlayClick();
            if (chapter.IsUnlocked) onTapped(chapter); else mSign.Wiggle();
        };
    }

    public void ShowChapter(ChapterRecord chapter, bool isOpen, Action<ChapterRecord> onTapped)
    {
        (this.chapter, this.onTapped) = (chapter, onTapped);
        (mBG_Normal.Active, mLvGroupContent.Active, mStars.Active) = (true, false, chapter.IsUnlocked);
        mBG_Normal.Image = !chapter.IsUnlocked ? "ui/plate-grey" : isOpen ? "ui/plate-green" : "ui/plate-violet";
        // drawings from the map have a transparent border, so they must be larger than the lock
        (mSign.Image, mSign.Height, mSign.Position.Y) = chapter.IsUnlocked ? (chapter.Region.Sign, 270, -34) : ("ui/lock", 60, 0);
        mTextName.Say("Level", $"{chapter.FirstLevel + 1}–{chapter.FirstLevel + ChapterRecord.Levels}");
        mTextStars.Show($"{chapter.Stars}/{3 * ChapterRecord.Levels}");
    }

    public void ShowLevels(int first)
    {
        (mBG_Normal.Active, mLvGroupContent.Active) = (false, true);
        for (var i = 0; i < PerLine; i++) mLevels[i].SetLevel(first + i);
    }
}
