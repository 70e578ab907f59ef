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
        if (chapter.IsUnlocked) ShowSign(chapter.Region.Sign);
        else (mSign.Image, mSign.Width, mSign.Height, mSign.Position) = ("ui/lock", LockSize, LockSize, default);
        mTextName.Localise("Levels", $"{chapter.FirstLevel + 1}–{chapter.FirstLevel + chapter.Size}");
        mTextStars.Show($"{chapter.Stars}/{chapter.MaxStars}");
    }

    /// <summary>Shows a drawing of the map. Its transparent border is ignored, so that all drawings have the same size.</summary>
    void ShowSign(string drawing)
    {
        var (middle, half) = MapThing.Extent(drawing, size: 1);
        var scale = SignSize / 2 / MathF.Max(half.X, half.Y);
        var size = RunningGame.Current.Assets.Picture(drawing).Size * scale;
        (mSign.Image, mSign.Width, mSign.Height, mSign.Position) = (drawing, size.X, size.Y, -middle * scale);
    }

    public void ShowLevels(int first)
    {
        (mBG_Normal.Active, mLvGroupContent.Active) = (false, true);
        for (var i = 0; i < PerLine; i++) mLevels[i].SetLevel(first + i);
    }
}
