namespace Cubegrove.Game.Tutorials;

/// <summary>What a guide shows over the game. Its places follow what they belong to: a cell, a button.</summary>
partial class GuideWindow
{
    /// <summary>How far the button hangs down from the words; between them and what they must not cover; above what is pointed at.</summary>
    const float Hang = 62, Between = 10, Above = 200;

    protected readonly Text mText = Text(size: Large);
    readonly Speech mTip_1;
    readonly TextButton mNext = Button(Green, "Next", size: Large);
    readonly GuideHand mHand = new();
    readonly GuideArrow mArrow = new();

    protected GuideWindow()
    {
        mAc_ESC = static () => { };
        mTip_1 = Speech(mText);
        mTip_1.Width = 680;
        FillStage(mTip_1.With(mNext.At(BottomRight, over: Hang)), mHand, mArrow);
        mNext.Position.X = -40;
        mNext.Attach(new Breathing());
    }

    /// <summary>Where the words would like to stand, from the middle of the stage upwards. Without it they keep near what is pointed at.</summary>
    protected float? TipY { private get; set; }

    protected TextButton NextButton => mNext;

    protected virtual void Say(string says) => mText.Say(says);

    void ShowWords()
    {
        mTip_1.Active = true;
        mTip_1.KillTweens();
        (mTip_1.Alpha, mTip_1.Scale) = (0, new(.9f));        // the first picture comes before the first layout
        mTip_1.FadeTo(1, FadeSeconds);
        mTip_1.ScaleTo(1, .25f).Ease(Ease.OutBack);
    }

    void PlaceParts()
    {
        Rect[] lit = [.. litCells.Select(static cell => Board!.GetBoxOnStage(cell)), .. litPart == null ? [] : (Rect[])[BoxOf(litPart)]];
        if (lit is [var first, ..])
        {
            mHand.PointAt(first.Centre);
            mArrow.Position = mArrow.PositionAt(new(first.Centre.X, first.Y));
        }
        if (mTip_1.Active) PlaceWords([.. lit, .. mHand.Active ? (Rect[])[mHand.Reach] : [], .. mArrow.Active ? (Rect[])[mArrow.Reach] : []]);
    }

    static Rect BoxOf(Node part) => part.BoxIn(RunningGame.Current.Screen);

    /// <summary>Where they were meant to stand, or as near to it as they cover nothing that matters.</summary>
    void PlaceWords(Rect[] others)
    {
        Rect stage = RunningGame.Current.Screen.Box, words = BoxOf(mTip_1);
        var height = words.Height + (mNext.Active ? Hang : 0);
        var highest = SafeAreaManager.GetTopInset() + Between;
        var lowest = MathF.Max(highest, stage.Height - SafeAreaManager.GetBottomInset() - Between - height);

        var wish = (TipY is { } y ? stage.Height / 2 - y : Pointer - Above) - words.Height / 2;
        var top = others.SelectMany(other => new[] { other.Y - height - Between, other.Bottom + Between }).Prepend(wish)
            .Select(top => Math.Clamp(top, highest, lowest))
            .MinBy(top => (Covered(top), MathF.Abs(top - wish)));
        mTip_1.Position.Y = (stage.Height - words.Height) / 2 - top;

        float Covered(float top) => others.Sum(other => other.And(new(words.X, top, words.Width, height)) is var both ? both.Width * both.Height : 0);
    }

    float Pointer => mArrow.Active ? mArrow.OnStage.Y : mHand.OnStage.Y;
}
