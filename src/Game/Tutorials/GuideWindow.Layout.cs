namespace Cubegrove.Game.Tutorials;

/// <summary>The parts that a guide shows over the game. Their positions follow the highlighted cell or button.</summary>
partial class GuideWindow
{
    /// <summary>Distance by which the button extends below the speech bubble.</summary>
    const float ButtonOverhang = 62;
    /// <summary>Smallest distance between the speech bubble and anything that it must not cover.</summary>
    const float Gap = 10;
    /// <summary>Distance of the speech bubble above the highlighted place, if the guide sets no position.</summary>
    const float AbovePointer = 200;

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
        FillStage(mTip_1.With(mNext.At(BottomRight, over: ButtonOverhang)), mHand, mArrow);
        mNext.Position.X = -40;
        mNext.Attach(new Breathing());
    }

    /// <summary>Preferred height of the speech bubble above the middle of the stage. Null keeps it near the highlighted place.</summary>
    protected float? TipY { private get; set; }

    protected TextButton NextButton => mNext;

    protected virtual void Say(string says) => mText.Say(says);

    void ShowWords()
    {
        mTip_1.Active = true;
        mTip_1.KillTweens();
        (mTip_1.Alpha, mTip_1.Scale) = (0, new(.9f));        // hidden at first, because the first frame is drawn before the first layout
        mTip_1.FadeTo(1, FadeSeconds);
        mTip_1.ScaleTo(1, .25f).Ease(Ease.OutBack);
    }

    void PlaceParts()
    {
        Rect[] lit =
        [
            .. litCells.Select(static cell => Board!.GetBoxOnStage(cell)),
            .. litPart == null ? [] : (Rect[])[BoxOf(litPart)],
        ];
        if (lit is [var first, ..])
        {
            mHand.PointAt(first.Centre);
            mArrow.Position = mArrow.PositionAt(new(first.Centre.X, first.Y));
        }
        if (!mTip_1.Active) return;
        Rect[] hand = mHand.Active ? [mHand.Reach] : [], arrow = mArrow.Active ? [mArrow.Reach] : [];
        PlaceWords([.. lit, .. hand, .. arrow]);
    }

    static Rect BoxOf(Node part) => part.BoxIn(RunningGame.Current.Screen);

    /// <summary>Places the speech bubble at its preferred height, or as near to it as it covers the least of the other parts.</summary>
    void PlaceWords(Rect[] others)
    {
        Rect stage = RunningGame.Current.Screen.Box, words = BoxOf(mTip_1);
        var height = words.Height + (mNext.Active ? ButtonOverhang : 0);
        var highest = SafeAreaManager.GetTopInset() + Gap;
        var lowest = MathF.Max(highest, stage.Height - SafeAreaManager.GetBottomInset() - Gap - height);

        var wish = (TipY is { } y ? stage.Height / 2 - y : Pointer - AbovePointer) - words.Height / 2;
        var top = others.SelectMany(other => new[] { other.Y - height - Gap, other.Bottom + Gap }).Prepend(wish)
            .Select(top => Math.Clamp(top, highest, lowest))
            .MinBy(top => (Covered(top), MathF.Abs(top - wish)));
        mTip_1.Position.Y = (stage.Height - words.Height) / 2 - top;

        float Covered(float top)
        {
            var bubble = new Rect(words.X, top, words.Width, height);
            return others.Sum(other => other.And(bubble) is var both ? both.Width * both.Height : 0);
        }
    }

    float Pointer => mArrow.Active ? mArrow.OnStage.Y : mHand.OnStage.Y;
}
