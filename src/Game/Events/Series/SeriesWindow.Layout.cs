namespace Cubegrove.Game.Events;

partial class SeriesWindow
{
    readonly Picture mScene = new("ui/blank") { Width = 500 };
    readonly Text mTextDesc = Paragraph(size: Large);
    readonly Bar mImageProgress = Bar();
    readonly Picture[] mNodes;
    /// <summary>The player's portrait, which shows the progress above the bar.</summary>
    readonly Portrait mMarker = new(Normal) { Floats = true };
    readonly Button mBox = new("ui/chest-gold") { Width = 104 };
    readonly Picture mHasGet = Picture("ui/check").At(TopRight, over: 4);

    /// <param name="picture">First part of the pictures' names. There is a picture for each number of wins.</param>
    /// <param name="done">Text that replaces the description after the fifth win.</param>
    protected SeriesWindow(string title, string desc, string done, string picture, SeriesManager series) : base(title, series)
    {
        (this.series, this.picture, this.desc, this.done) = (series, picture, desc, done);
        mNodes = [.. Enumerable.Range(1, SeriesManager.WinsForPrize).Select(static wins =>
            new Picture("series/lamp-off") { Width = 50, Floats = true, Anchor = new(PartAfter(wins), 1) })];
        Fill(
            mScene,
            Countdown.New(series.GetRemainingSeconds, GameUtils.FormatSeconds),
            mTextDesc,
            Row(
                new Node { Wide = true, Pad = new(0, 72, 0, 6) }.With(mImageProgress).With(mNodes).With(mMarker),
                mBox.With(mHasGet)).Wide(),
            ButtonRow);
    }
}
