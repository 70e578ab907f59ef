namespace Cubegrove.Game.Tutorials;

/// <summary>
/// What a guide shows over the game: a text in a speech bubble, a button, a hand and an arrow. They follow the highlighted cell or button.
/// </summary>
partial class GuideWindow
{
    /// <summary>Distance by which the button extends below the speech bubble.</summary>
    const float ButtonOverhang = 62;
    /// <summary>Smallest distance between the speech bubble and anything that it must not cover.</summary>
    const float Gap = 10;
    /// <summary>Preferred distance between the highlighted place and the middle of the speech bubble above it.</summary>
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

    /// <summary>
    /// Preferred position of the speech bubble, as its distance above the middle of the stage. If null, it is near the highlighted place.
    /// </summary>
    protected float? TipY { private get; set; }

    protected TextButton NextButton => mNext;

    protected virtual void ShowHint(string says) => mText.Localise(says);

    void ShowBubble()
    {
        FadeIn(mTip_1);
        mTip_1.Scale = new(.9f);
        mTip_1.ScaleTo(1, .25f).Ease(Ease.OutBack);
    }

    static void FadeIn(Node part)
    {
        part.KillTweens();
        (part.Active, part.Alpha) = (true, 0);               // invisible in the first frame, in which it has no position yet
        part.FadeTo(1, FadeSeconds);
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
        PlaceBubble([.. lit, .. hand, .. arrow]);
    }

    static Rect BoxOf(Node part) => part.BoxIn(RunningGame.Current.Screen);

    /// <summary>
    /// Places the speech bubble where it covers as little as possible of the given areas, and as near as possible to its preferred
    /// position.
    /// </summary>
    void PlaceBubble(Rect[] areas)
    {
        Rect stage = RunningGame.Current.Screen.Box, text = BoxOf(mTip_1);
        var height = text.Height + (mNext.Active ? ButtonOverhang : 0);
        var highest = SafeAreaManager.GetTopInset() + Gap;
        var lowest = MathF.Max(highest, stage.Height - SafeAreaManager.GetBottomInset() - Gap - height);

        var preferred = (TipY is { } y ? stage.Height / 2 - y : Pointer - AbovePointer) - text.Height / 2;
        var top = areas.SelectMany(area => new[] { area.Y - height - Gap, area.Bottom + Gap }).Prepend(preferred)
            .Select(top => Math.Clamp(top, highest, lowest))
            .MinBy(top => (CoveredBy(top), MathF.Abs(top - preferred)));
        mTip_1.Position.Y = (stage.Height - text.Height) / 2 - top;

        float CoveredBy(float top)
        {
            var bubble = new Rect(text.X, top, text.Width, height);
            return areas.Sum(area => area.And(bubble) is var covered ? covered.Width * covered.Height : 0);
        }
    }

    float Pointer => mArrow.Active ? mArrow.OnStage.Y : mHand.OnStage.Y;
}
