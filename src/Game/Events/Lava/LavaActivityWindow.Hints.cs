namespace Cubegrove.Game.Events;

/// <summary>What is tapped says what it is about. The first run begins with three of these hints, each in its own light.</summary>
partial class LavaActivityWindow
{
    const float Dark = .35f;

    Queue<LavaStoneElement>? guide;

    bool IsGuiding => guide != null;

    void ConnectHints()
    {
        foreach (var stone in mStoneElement) ButtonListener.Get(stone, scaleOnPress: false).onClick = _ => Tell(() => Explain(stone));
        mButton_GrandPrize.Clicked += () => Tell(ExplainPrize);
        mBubble.Clicked += GoOnGuiding;
    }

    static void Tell(Action explain)
    {
        PlayClick();
        explain();
    }

    void Explain(LavaStoneElement stone)
    {
        var text = Text(size: Large);
        text.Lines = 2;
        if (stone.Number == 0) text.Say("LavaActivityBeginHint");
        else if (stone.Number == Lava.Progress) text.Say("LavaActivityPlayerLeftHint", Lava.CountPlayers(stone.Number));
        else text.Say("LavaActivityStageHint");
        mBubble.Show(stone.Heads, text);
    }

    void ExplainPrize() => mBubble.Show(mButton_GrandPrize, Text("LavaActivityAwardHint", Large));

    // ---- the guide

    /// <summary>Where all begin, where a won level leads, and what waits at the end.</summary>
    void BeginGuide()
    {
        var place = Lava.ShownProgress;
        guide = new([mStoneElement[place], mStoneElement[Math.Min(place + 1, LavaActivityManager.Stages)], mStoneElement[^1]]);
        GoOnGuiding();
    }

    void GoOnGuiding()
    {
        if (guide == null) return;
        if (!guide.TryDequeue(out var stone))
        {
            EndGuide();
            return;
        }
        LightOnly(stone);
        if (stone == mStoneElement[^1]) ExplainPrize(); else Explain(stone);
    }

    void EndGuide()
    {
        guide = null;
        LightOnly(null);
    }

    void LightOnly(Node? lit)
    {
        foreach (var part in (Node[])[mBG, mRibbon, mButtonClose, mTop, mBottom, .. mStoneElement])
            Tween.To(part, .2f, float.Lerp, () => part.Light, light => part.Light = light, lit == null || lit == part ? 1 : Dark);
    }

    /// <summary>Not before the guide is over: the back key leads through it like a tap.</summary>
    protected override void OnClose()
    {
        if (IsGuiding)
        {
            ((ITappable)mBubble).OnClick(new());
            return;
        }
        base.OnClose();
        SoundThrottle.Instance.Play("pass_ui_open", .1f);
    }
}
